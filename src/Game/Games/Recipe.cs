namespace Pipkin.Games;

/// <summary>A game by the name on its tile, with its place in the chain of locks, if it has one.</summary>
public record Entry(string Name, int? Place = null);

/// <summary>All that the program knows of a game before it is opened, and the way to make it.</summary>
public sealed record Recipe(string Name, string Scene, Kind Kind, Picture Tile, Func<App, Game> Make, int? Place = null) : Entry(Name, Place);
