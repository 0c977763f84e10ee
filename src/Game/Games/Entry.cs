namespace Pipkin.Games;

/// <summary>A game as the selection screen knows it. Place is its number in the chain of locks, if it has one.</summary>
public record Entry(string Name, string Scene, int? Place = null);
