namespace Pipkin.Engine;

/// <summary>There is nothing to open a window on; the message says so to the player.</summary>
public sealed class NoDisplay(string reason) : Exception($"There is no display to open a window on ({reason}).");
