namespace Orvane.Engine;

/// <summary>A call such as "OnButton(1)", made on the nearest component with that operation, from the owner's object
/// upward.</summary>
internal sealed record HandlerCall(Component Owner, string Operation, int? Argument);
