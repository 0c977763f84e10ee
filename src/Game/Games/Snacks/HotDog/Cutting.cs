namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Five sausages squeak like the keys of a piano. The last one that the child has played is cut, with so much fire that it gets done.</summary>
sealed class Cutting(HotDogGame game) : Panel<HotDogGame>(game)
{
    /// <summary>As a pianist sees his keys, with the band behind them.</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var grill = new Item(this, Pictures.Grill, -660, -325, 800);
        var embers = new Image(grill, Pictures.GrillGlowing, width: 800) { Opacity = 0, LetsPressesThrough = true };
        var (sizzle, steam, notes) = (new Noise(grill, Loops.Sizzle), new Particles(grill, Sprays.Steam, y: 60, order: 6), new Particles(grill, Sprays.Notes, y: 120, order: 7));
        Item[] ivories = [.. Sausage.Kinds.Select((_, i) => new Item(this, Pictures.Key, 228 * i - 270, -325, 230, order: 0) { HasShadow = false, IsLoose = false })];
        Image[] keys = [.. Sausage.Kinds.Zip(ivories, static (kind, ivory) => new Image(ivory, kind, 0, 15, 300) { Turn = 74 })];
        var knife = new Tool(this, Game.Blade, 585, -380);
        Game.Sausage.PutOn(grill, 0, 30);
        grill.Scale = new(0.56f);                    // as long as the keys need room
        ComeLater([grill, knife, .. ivories]);
        Stand(pipkin: -590, guest: 590);
        Alongside(Game.Guest.Enter());
        await Enter([grill, .. ivories]);
        Try(await OneOf(keys).Played().Saying(Voices.Sausage));
        using (Allow(OneOf(keys).Played().TakesBack(), Try)) await Next();
        Leave(ivories);
        await grill.MoveTo(-190, -225, scale: 1.05f);
        Alongside(new Image(grill, Pictures.Strings, 60, 45, 1000, order: 4) { LetsPressesThrough = true }.PopUp());
        await knife.Enter();
        await Game.Sausage.CutWith(knife, Fan);
        await knife.GoHome();
        sizzle.IsOn = false;
        Cheer(Game.Sausage);
        knife.Leave();
        await Next();

        // Each stroke of the bow is wind for the coals.
        void Fan(float part)
        {
            sizzle.IsOn = true;
            steam.Burst(4);
            notes.Burst(3);
            embers.FadeTo(part, 0.3f);
        }

        void Try(Image key)
        {
            var tone = Array.IndexOf(keys, key);
            Alongside(key.Parent!.Hop(-24, 0.3f));
            Alongside(Game.Squeak(voice: 0.8f + 0.15f * tone));
            Alongside(Game.Sausage.Become(tone));
        }
    }
}
