namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All of a house: whoever knocks anywhere means somebody who is still at home.</summary>
sealed class Rooms : Thing
{
    public Rooms(Game house) : base(house, order: 3) => IsFixed = true;

}
