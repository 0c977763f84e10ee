namespace Pipkin.Engine;

public enum InputKind { Press, Move, Release, Scroll, Back, Close, FocusGained, FocusLost, Resized }

/// <summary>One event of the window. The point is in design units, y up; the amount is how far was scrolled, up being positive.</summary>
public readonly record struct Input(InputKind Kind, Vector2 Point = default, float Amount = 0);
