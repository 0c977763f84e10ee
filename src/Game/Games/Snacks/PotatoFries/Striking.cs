namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>At a fair one hits with a hammer: each potato is cut into sticks and sends the star higher up its pole, and the third one rings the bell.</summary>
sealed class Striking(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    const float Foot = -190, Bell = 150;

    /// <summary>So near that everybody jumps.</summary>
    protected internal override View View => new(-130, new(1.3f), 1.35f);

    protected override async Task Steps()
    {
        var (hits, falling) = (0, Task.CompletedTask);
        var cutter = new ChipCutter(this, 20, -140, PotatoFriesGame.Uncooked(Pictures.CrinkleFriesFalling), Palette.Sky);
        var plate = new PotatoPlate(this, Vessels.PlateWhite, -640, Vegetables.PotatoPeeled);
        var bowl = new Vessel(this, PotatoFriesGame.Bowl, 640, -255, 380);
        var heap = bowl.Heap(PotatoFriesGame.Raw, 0.95f);
        var hammer = new Item(this, Pictures.Mallet, 325, -300, 125) { Lies = Item.Lying };
        var pole = new Image(this, Pictures.Striker, 820, 105, 165, order: Layers.Friends) { LetsPressesThrough = true };
        var star = new Image(pole, Interface.StarYellow, 0, Foot, 74) { LetsPressesThrough = true };
        ComeLater(cutter, bowl, hammer);
        Stand(pipkin: -430, guest: 460);
        await cutter.DropIn();
        await Enter(bowl, hammer);
        await plate.EmptiedOn(cutter, Voices.PutItIn, async potato =>
        {
            await cutter.Takes(potato);
            Alongside(JumpAll());
            await cutter.Cuts(hammer);
            falling = cutter.DropOnto(bowl);
            Alongside(heap.Rise(0.3f, to: 0.3f + 0.7f * hits / plate.Potatoes.Count));
            Cheer(bowl);
        });
        await falling;
        await Next();

        async Task JumpAll()
        {
            await Until(() => cutter.IsOn);
            foreach (var thing in (Thing[])[Game.Pipkin, Game.Guest, plate, bowl]) thing.Hop(50, 0.35f);
            Alongside(Game.Streamers.Clap());
            await Rise((float)++hits / plate.Potatoes.Count);
        }

        async Task Rise(float part)
        {
            Play(Effects.Whistle, speed: 0.8f + 0.3f * part);
            await star.MoveTo(0, float.Lerp(Foot, Bell, part), 0.3f).Yields();     // the next potato may send it up again
            if (part == 1)
            {
                Play(Effects.GlassRing);
                Play(Effects.Gong, speed: 1.5f);
                pole.Wobble(4);
                Game.Celebration.Burst(star.Place, 40);
            }
            star.TurnTo(star.Turn + 360, 0.6f);
            await star.MoveTo(0, Foot, 0.6f, ease: Ease.In).Yields();
            Play(Effects.DropSoft);
        }
    }
}
