/*
 * Phases of an ad unit; ZAdBase sets them and retries from LOADFAILED or LOADING.
 */
namespace Orvane;

public enum AdState
{
    NOT_INITED = 0,
    INITED = 1,
    LOADING = 2,
    LOADFAILED = 3,
    READY = 4,
    SHOWED = 5,
    SHOWING = 6,
    CLOSED = 7,
}
