namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A tongue as a springboard: pulled down on one side and let go, or only touched, it sends somebody a treat in a high arc, and all others hop.</summary>
sealed class Springboard(Thing treat, Item tongue) : Thing(treat)
{
    const float Steepest = 13;
    Thing? hand;                                     // that shows it

    protected override void Advance(float seconds)
    {
        var pulled = hand?.Place.X ?? (Scene.Loop.Pointer is { IsDown: true, IsTap: false } pointer ? pointer.Place.X : 0);
        tongue.Turn = float.Lerp(tongue.Turn, Math.Clamp(-0.04f * pulled, -Steepest, Steepest), Ease.Follow(14 * seconds));
    }

    public sealed class Flinging(Springboard board, Item tongue, Tasting eating, Character[] friends) : Tasting
    {
        int flung;

        public override bool IsOver => eating.IsOver;
        public override bool ComesInPieces => true;
        public override int Swing => -1;
        public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

        public override async Task Shown(Thing hand)
        {
            board.hand = hand;
            await hand.MoveTo(tongue.Place - new Vector2(360, 60), 0.6f, ease: Ease.InOut);
            board.hand = null;
            await Give(friends.MaxBy(static friend => friend.Place.X)!, near: null);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            tongue.Play(Effects.Boing, speed: 0.8f + 0.1f * (flung++ % 6));
            tongue.Squash(0.12f);
            foreach (var other in tongue.Children) if (other is not Shadow) other.Hop(70, 0.4f);
            await eating.Give(friend, near);
        }
    }
}
