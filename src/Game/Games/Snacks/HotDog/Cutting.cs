namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Five sausages squeak like the keys of a piano. The last one that the child has played is cut, with so much fire that it gets done.</summary>
sealed class Cutting(HotDogGame game) : Panel<HotDogGame>(game)
{
    /// <summary>As a pianist sees his keys, with the band behind them.</summary>
    protected internal override View View => View.Closer;

    const float Wide = 274.3f;                       // a key, seen from so near
    const int Below = Layers.Friends - 1;            // their paws lie on the keys
    // Between which keys there is a black one, from the middle.
    static readonly float[] black = [-1.5f, -0.5f, 1.5f, 2.5f];

    static readonly Palette[] lights = [Palette.Coral, Palette.Crust, Palette.Sky, Palette.Orange, Palette.Butter];

    protected override async Task Steps()
    {
        var grill = new Item(this, Pictures.Grill, -90, -300, 800) { Scale = new(1.2f) };
        var embers = new Image(grill, Pictures.GrillGlowing, width: 800) { Opacity = 0, LetsPressesThrough = true };
        var (sizzle, steam, notes) = (new Noise(grill, Loops.Sizzle), new Particles(grill, Sprays.Steam, y: 60, order: 6), new Particles(grill, Sprays.Notes, y: 120, order: 7));
        Item[] ivories = [.. Sausage.Kinds.Select((_, i) => Passing(new Item(Game, Pictures.Key, Wide * (i - 2), -390, Wide, Below) { HasShadow = false, IsLoose = false }))];
        Image[] keys = [.. Sausage.Kinds.Zip(ivories, static (kind, ivory) => new Image(ivory, kind, 0, 22, 372) { Turn = 80, Scale = new(1, 1.15f) })];
        foreach (var place in black) _ = Passing(new Image(Game, Pictures.BlackKey, Wide * place, -252, 122, Below) { LetsPressesThrough = true });
        var knife = new Tool(this, Game.Blade, 585, -380);
        var tries = 0;
        HashSet<int> played = [];
        Game.Sausage.PutOn(this);
        (Game.Sausage.Position, Game.Sausage.Scale) = (Game.Tuba.Place, new(0.6f));      // it plays what goes in
        ComeLater(grill, knife);
        Stand(pipkin: -590, guest: 590);
        Alongside(Game.Guest.Enter());
        await InARow(keys, 0.07f, static key => key.PopUp());
        Try(await OneOf(keys).Played().Saying(Voices.Sausage));
        using (Allow(OneOf(keys).Played().TakesBack(), Try)) await Next();
        foreach (var key in keys) Alongside(key.HopOff());
        var coming = knife.Enter();
        await grill.Enter();
        Alongside(Game.Blow());                      // and out it comes
        await Game.Sausage.JumpOnto(grill, 0, 30);
        Alongside(new Image(grill, Pictures.Strings, 60, 45, 1000, order: 4) { LetsPressesThrough = true }.PopUp());
        await coming;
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

        // With each note it sticks out further.
        void Try(Image key)
        {
            var tone = Array.IndexOf(keys, key);
            Alongside(key.Parent!.Hop(-24, 0.3f));
            Scene.PlayNote(Effects.Organ, tone);
            Alongside(Game.Squeak(voice: 0.8f + 0.15f * tone));
            Game.Sausage.ScaleTo(MathF.Min(0.6f + 0.12f * tries++, 1.1f), 0.2f);
            Alongside(Game.Sausage.Become(tone));
            Game.Tuba.Squash(-0.1f, 0.3f);
            if (played.Add(tone) && played.Count == keys.Length) Alongside(Encore());
        }

        // Who has played all of them is a musician: they dance to their own tune.
        async Task Encore()
        {
            await After(0.4f);
            Game.Pipkin.Cheer(2);
            await InARow(Enumerable.Range(0, keys.Length), 0.14f, async tone =>
            {
                Scene.PlayNote(Effects.Organ, tone);
                keys[tone].Parent!.Hop(-24, 0.3f);
                Game.Light(lights[tone]);
                await keys[tone].Hop(150, 0.5f);
            });
            await Game.Blow();
        }
    }
}
