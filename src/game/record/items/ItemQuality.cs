/*
 * Ranks items; a reward with too many kinds loses its lowest-ranked fragments first.
 */
namespace Orvane;

public enum ItemQuality
{
    GREY = 1,
    BLUE = 2,
    PURPLE = 3,
    Gold = 4,
}
