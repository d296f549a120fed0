namespace Orvane.Engine;

public sealed class AuthoredAttribute : Attribute
{
}
