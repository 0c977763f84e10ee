namespace Pipkin.Games.Desserts.Churros;

/// <summary>Two lumps of dough go into the piping bag, and it is tied up.</summary>
sealed class Squeezing(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var pan = new Vessel(this, Ware.Saucepan, -340, -220, 760);
        Food[] lumps = [.. new[] { (-50, 250), (95, 160) }.Select(lump => new Food(pan.Inside, Mains.DoughBall, pan.Middle.X + lump.Item1, pan.Middle.Y + 15, lump.Item2))];
        var penguin = Game.Guest;
        var bag = new Food(this, Pictures.BagOpen, 400, -235, 290, order: 1);
        var dough = new Image(bag, Pictures.BagDough, width: bag.Width, order: 1)
            { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true, Opacity = 0.9f, LetsPressesThrough = true };
        ComeLater(pan, bag);
        Stand(pipkin: -340, guest: 400);
        await Enter(pan, bag);
        penguin.Left.Bend = penguin.Right.Bend = 0;  // before him, and not propped on the counter
        foreach (var flipper in new[] { penguin.Left, penguin.Right }) Alongside(flipper.Raise(128 * flipper.Side, -120));
        await Each(lumps, left => OneOf(left).DroppedOn(bag).Saying(Voices.PutItIn).Quietly(left.Count == 1), Swallow, inTurn: true);
        pan.Leave();
        foreach (var flipper in new[] { penguin.Left, penguin.Right }) Alongside(flipper.DrawBack());
        bag.ScaleTo(1.3f, 0.4f);
        await bag.SlideTo(x: 0);
        dough.FadeTo(0, 0.3f);
        await bag.Become(Vessels.PipingBag.Recoloured(Palette.White, Palette.Cream));
        Cheer(bag);
        Alongside(Game.Dancer.Twirl());
        await Next();

        // Off a snout or two into the bag, and that gets a belly.
        async Task Swallow(Food lump)
        {
            lump.PutOn(this);
            Character[] players = dough.Fill == 0 ? [Game.Guest] : [Game.Pipkin, Game.Guest];
            foreach (var player in players)
            {
                lump.TurnTo(lump.Turn - 360, 0.3f);
                await lump.JumpTo(ToLocal(player.ToScene(0, 140)), 240, 0.3f);
                player.Squash(0.16f);
                Game.Dancer.Clack();
                Play(Effects.Boing);
            }
            lump.PutOn(bag);
            lump.Order = 2;
            await lump.JumpTo(new(0, 0.36f * bag.Height), 140, 0.35f);
            Play(Effects.Gulp);
            lump.MoveTo(0, 0.3f * bag.Height, 0.2f);
            await lump.ScaleTo(0, 0.2f);
            lump.IsVisible = false;
            Game.Dancer.Clack();
            dough.FillTo(dough.Fill + 0.5f, 0.3f);
            bag.Squash(0.18f, 0.6f);
        }
    }
}
