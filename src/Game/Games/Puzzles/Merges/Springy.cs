namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Lunch lies on something that gives: pulled down and let go, or only touched, it flings somebody a bite.</summary>
abstract class Springy(Thing parent, int order = 0) : Thing(parent, order: order)
{
    Thing? hand;                                     // that shows it

    /// <summary>Where it is pulled to, as long as it is.</summary>
    protected Vector2? Pulled => hand?.Place ?? Scene.Loop.Pointer.Leads;
    /// <summary>Where the hand pulls it to.</summary>
    protected abstract Vector2 Low { get; }
    protected abstract void Spring();

    public sealed class Flinging(Springy board, Tasting eating, Character[] friends) : Tasting
    {
        public override bool IsOver => eating.IsOver;
        public override bool ComesInPieces => true;
        public override int Swing => -1;
        public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

        public override async Task Shown(Thing hand)
        {
            board.hand = hand;
            await hand.MoveTo(board.Low, 0.6f, ease: Ease.InOut);
            board.hand = null;
            await Give(friends.MaxBy(static friend => friend.Place.X)!, near: null);
        }

        public override Task Give(Character friend, Vector2? near)
        {
            board.Spring();
            return eating.Give(friend, near);
        }
    }
}
