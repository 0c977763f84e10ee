namespace Pipkin.Games.Desserts.Churros;

/// <summary>Two lumps of dough go into the piping bag, and it is tied up.</summary>
sealed class Squeezing(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var pan = new Vessel(this, Ware.Saucepan, -340, -220, 760);
        Food[] lumps = [.. new[] { (-50, 250), (95, 160) }.Select(lump => new Food(pan.Inside, Mains.DoughBall, pan.Middle.X + lump.Item1, pan.Middle.Y + 15, lump.Item2))];
        var glass = new Vessel(this, Ware.Glass, 430, -320, 200) { IsLoose = false };
        var bag = new Food(glass.Inside, Pictures.BagOpen, 0, 160, 300, order: 1);
        var dough = new Image(bag, Pictures.BagDough, width: bag.Width, order: 1)
            { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true, Opacity = 0.9f, LetsPressesThrough = true };
        ComeLater(pan, glass);
        Stand(pipkin: -340, guest: 720);
        await Enter(pan, glass);
        await Each(lumps, left => OneOf(left).DroppedOn(bag).Saying(Voices.PutItIn).Quietly(left.Count == 1), Swallow, inTurn: true);
        pan.Leave();
        await glass.SlideTo(x: 0);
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
