namespace Orvane.Engine;

/// <summary>What keys do in a text field, beyond typing.</summary>
internal enum TextKey { Left, Right, Home, End, Delete, SelectAll, Copy, Cut, Paste }
