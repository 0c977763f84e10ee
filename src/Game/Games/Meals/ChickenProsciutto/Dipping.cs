namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Two pieces of chicken get their coat of sauce.</summary>
sealed class Dipping(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.Bowl(Palette.Red, Pictures.CheckedBowlFront), -60, -250, 460);
        bowl.Fill(Palette.Orange).Stand();
        var raw = new Item(this, Vessels.PlateWhite, 560, -320, 560);
        var sauced = new Item(this, Vessels.PlatePink, -620, -320, 540);
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(raw, 40 * i - 20, 55 + 60 * i);
        ComeLater(bowl, raw, sauced);
        Stand(pipkin: -330, guest: 250);
        await Enter(bowl, sauced, raw);
        await Each(Game.Chicken.Reverse(), left => OneOf(left.Take(1)).DroppedOn(bowl).Saying(Voices.DipIt), async piece =>
        {
            Alongside(Splash(bowl, piece == Game.Chicken[1] ? Game.Pipkin : Game.Guest));
            await piece.DipInto(bowl, Mains.ChickenBreastMarinated, Interface.OilDrop.Recoloured(Palette.Honey, Palette.Orange));
            await (piece == Game.Chicken[1] ? piece.JumpOnto(sauced, -20, 55) : piece.JumpOnto(sauced, 30, 115));
        });
        Leave(bowl, raw);
        await sauced.SlideTo(0);
        await Next(sauced);
    }

    /// <summary>A fat drop flies at somebody's nose. The little carpet shoots in between, and shakes itself like a wet dog. The fox would have liked it.</summary>
    async Task Splash(Vessel bowl, Character friend)
    {
        await After(0.35f);                          // it has to hit the sauce first
        var nose = ToLocal(friend.Mouth) + new Vector2(0, 25);
        var drop = Passing(new Image(this, Interface.OilDrop.Recoloured(Palette.Honey, Palette.Orange), width: 80, order: 8) { Position = ToLocal(bowl.ToScene(bowl.Middle)) });
        var carpet = Passing(new Image(this, Pictures.Carpet, nose.X, 700, 330, order: 7));
        if (friend == Game.Guest) friend.OpenMouth(0.9f);
        Play(Effects.Splash);
        carpet.MoveTo(nose, 0.4f, ease: Ease.In);
        await drop.JumpTo(nose, 130, 0.45f);
        Play(Effects.ButterPlop);
        drop.PutOn(carpet);
        drop.ScaleTo(new Vector2(1.7f, 0.8f), 0.15f);
        await carpet.Squash(0.25f, 0.3f);
        Play(Effects.Shudder);
        new Particles(this, Sprays.Spatter(drop.Picture), nose.X, nose.Y, order: 8).Burst(12);
        drop.FadeTo(0, 0.5f);
        await carpet.Wobble(28, 0.7f);
        friend.Glance(new(nose.X, 700), 1.2f);
        await carpet.MoveTo(nose.X, 800, 0.4f, ease: Ease.In);
        carpet.IsVisible = false;
    }
}
