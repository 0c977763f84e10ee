namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Five sausages squeak like the keys of a piano. The last one that the child has played is cut, with so much fire that it gets done.</summary>
sealed class Cutting(HotDogGame game) : Panel<HotDogGame>(game)
{
    const float Steep = 1.7f;                        // of what lies flat

    /// <summary>The cloth lies there like a keyboard.</summary>
    protected internal override View View => View.Down;

    protected override async Task Steps()
    {
        var grill = new Item(this, Pictures.Grill, -690, -70, 800);
        var embers = new Image(grill, Pictures.GrillGlowing, width: 800) { Opacity = 0, LetsPressesThrough = true };
        var (sizzle, steam, notes) = (new Noise(grill, Loops.Sizzle), new Particles(grill, Sprays.Steam, y: 60, order: 6), new Particles(grill, Sprays.Notes, y: 120, order: 7));
        var cloth = new Item(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Sky), 205, -100, 1400, order: 0) { HasShadow = false, Scale = new(1, Steep) };
        Image[] keys = [.. Sausage.Kinds.Select((kind, i) => new Image(cloth, kind, 230 * (i - 2), i % 2 == 0 ? 80 : -75, 420) { Scale = new(1, 1 / Steep) })];
        var knife = new Tool(this, Game.Blade, 650, -180);
        Game.Sausage.PutOn(grill, 0, 30);
        grill.Scale = new(0.56f);                    // as long as the keys need room
        ComeLater(grill, cloth, knife);
        Stand(pipkin: -470);
        Alongside(Game.Guest.Enter());
        await Enter(grill, cloth);
        Try(await OneOf(keys).Played().Saying(Voices.Sausage));
        using (Allow(OneOf(keys).Played().TakesBack(), Try)) await Next();
        cloth.Leave();
        await grill.MoveTo(-80, -110, scale: 1.35f);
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
            key.Hop(60, 0.3f);
            Alongside(Game.Squeak(voice: 0.8f + 0.15f * tone));
            Alongside(Game.Sausage.Become(tone));
        }
    }
}
