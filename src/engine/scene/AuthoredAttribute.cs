namespace Orvane.Engine;

/// <summary>On a property: templates set it, copies take it along. The engine's own components need it only on members
/// that aren't public and settable, such as a particle effect's burst.</summary>
public sealed class AuthoredAttribute : Attribute
{
}
