namespace Pipkin.Games.Meals;

/// <summary>What swims on a soup, from behind to the front.</summary>
/// <param name="pieces">How wide each is and where, as parts of the surface.</param>
sealed class SoupGarnish(Vessel soup, params (Picture Picture, float Width, float X, float Y)[] pieces)
{
    readonly Content[] floating = [.. pieces.Select(piece => soup.Piece(piece.Picture, piece.Width * soup.Surface, new Vector2(piece.X, piece.Y) * soup.Surface))];

    /// <summary>One after the other falls in and comes up, with a ring round it.</summary>
    public Task Float() => InARow(floating, 0.1f, static piece =>
    {
        if (piece.Children.Count == 0) _ = new Image(piece, Interface.Ripple, 0, -0.25f * piece.Height, 1.3f * piece.Width) { LetsPressesThrough = true };
        piece.Stand();
        Alongside(piece.Dive(Interface.OilDrop));
    });

    /// <summary>At the party friends eat what swims on the soup, two at once, and drink in between. The last sip empties the bowl.</summary>
    /// <param name="isLifted">Nobody needs a straw: the bowl goes to whoever drinks.</param>
    public Tasting Tasted(bool isLifted = false) => new Supper(soup, floating, isLifted);

    sealed class Supper(Vessel soup, Content[] floating, bool isLifted) : Tasting
    {
        readonly Sipping drink = new(soup);
        readonly Stack<Content> left = new(floating);
        int given, busy;
        bool isAway;

        public override bool IsOver => busy == 0 && drink.IsDry && left.Count == 0;

        public override async Task Give(Character friend, Vector2? near)
        {
            busy++;
            if (given++ % 2 == 0 && left.TryPop(out var piece))
                await Task.WhenAll(friend.Taste(piece), left.TryPop(out var other) ? friend.Taste(other) : Task.CompletedTask);
            else if (isLifted && !drink.IsDry) await Lift(friend);
            else await drink.Give(friend, near);
            busy--;
        }

        /// <summary>Slurp! One after the other, with both paws on its handles.</summary>
        async Task Lift(Character friend)
        {
            const float seconds = 0.25f;
            while (isAway) await Until(() => !isAway);
            if (drink.IsDry) return;
            isAway = true;
            var (home, size) = (soup.Position, soup.Scale);
            var mouth = soup.Parent!.ToLocal(friend.Mouth);
            soup.ScaleTo(0.6f * size, seconds);
            soup.TurnTo(MathF.Sign(home.X - mouth.X) * 14, seconds);
            foreach (var arm in (Arm[])[friend.Left, friend.Right]) Alongside(arm.Raise(arm.Side * 1.45f * friend.Extent.X, -125, seconds));
            await soup.MoveTo(mouth - new Vector2(0, 0.5f * soup.Extent.Y), seconds);
            friend.Play(Effects.Slurp);
            drink.Sink();
            if (drink.IsDry) foreach (var steam in soup.Inside.Children.OfType<Particles>()) steam.Flows = false;
            await friend.Gulp(2);
            friend.LayDownPaws();
            soup.ScaleTo(size, seconds);
            soup.TurnTo(0, seconds);
            await soup.MoveTo(home, seconds);
            isAway = false;
            friend.Thank();
        }
    }
}
