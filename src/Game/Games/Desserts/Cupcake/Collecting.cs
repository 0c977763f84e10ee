namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// A xylophone and a drum: whatever bar is struck, what stands on it jumps into the drum, and one more singer joins the choir behind. Then the drum comes so near that it
/// fills the room, and the child drums all that into batter. The syrup's colour stays until the last crumb.
/// </summary>
sealed class Collecting : Panel<CupcakeGame>
{
    static readonly Sauce[] syrups =
    [
        new(Pictures.SyrupStrawberry, Palette.Pink), new(Pictures.SyrupPineapple, Palette.Butter),
        new(Pictures.SyrupCherry, Palette.Berry), new(Pictures.SyrupGrapes, Palette.Plum),
    ];

    readonly Bar[] bars;                             // of a xylophone
    readonly Vessel drum;
    readonly Portion[] things;
    readonly Tray syrupTray;
    readonly Item[] whisks;                          // its drumsticks
    readonly Thing sticks;                           // where they are in the drum: neither is an ingredient
    readonly Content broth, half, batter;            // before it is mixed, and after that
    readonly Character[] singers;
    readonly Thing frame;
    readonly Image stand;                            // of the drum
    int joined, struck;

    public Collecting(CupcakeGame game) : base(game)
    {
        stand = new(this, Pictures.DrumStand, -600, -225, 400, order: -1);
        drum = new(this, CupcakeGame.Drum, -600, 45, 480);
        singers = [.. CupcakeGame.Choir.Select((faces, i) =>
            new Character(this, faces, 193 * i - 272, 150, 330, order: -1))];
        const float step = 133;
        frame = new(this, -792, -415) { Scale = new(1.7f) };         // as wide as the table
        _ = new Image(frame, Pictures.XylophoneFrame, 3.5f * step, 0, 8.3f * step, order: -1) { IsFixed = true };
        bars = [.. Enumerable.Range(0, Cup.Colours.Length).Select(note => new Bar(frame, note, note * step))];
        things =
        [
            Stand(0, Ingredient.Flour with { Heap = (Pantry.FlourHeap, 0.5f) }, 128), Stand(1, Ingredient.Egg, 100),
            Stand(2, Ingredient.CreamCheese with { Heap = (Pictures.Dollop, 0.3f) }, 150),
            Stand(3, Ingredient.Sugar with { Packet = Pantry.SugarBowl, Heap = (Pantry.SugarHeap, 0.32f) }, 128),
            Stand(4, Ingredient.Salt, 100), Stand(5, Ingredient.LittleMilk, 125),
        ];
        foreach (var (thing, spoon, x) in new[] { (0, Vessels.TableSpoonFlour, 12), (0, Vessels.TableSpoonFlour, 12), (3, Vessels.TableSpoonSugar, 15) })
            _ = new Spoonful(things[thing], spoon, x);
        syrupTray = new(this, [.. syrups.Select(static syrup => syrup.Bottle)], SongSheet.Syrups) { Goal = drum };
        SongSheet.Write(syrupTray, Game.Conductor);
        syrupTray.Lock(last: 2);
        broth = drum.Fill(Vessels.BowlFill.Recoloured(Palette.Sky, Palette.Cream));
        (half, batter) = (drum.Fill(Vessels.BowlFillHalfMixed), drum.Fill(Vessels.BowlFillBatter));
        sticks = new(drum.Inside, order: Layers.Above);
        whisks = [Whisk(bars[6], Palette.Butter), Whisk(bars[7], Palette.Sky)];
        ComeLater([drum, .. whisks, .. singers]);

        Portion Stand(int bar, Ingredient kind, float width) => new(bars[bar], kind, drum, 0, 0, width) { IsVisible = false };
        static Item Whisk(Bar bar, Palette handle) => new(bar, Vessels.Whisk.Recoloured(Palette.Coral, handle), 0, 0, 120);
    }

    protected override async Task Steps()
    {
        foreach (var friend in singers.Append(Game.Pipkin).Append(Game.Guest)) friend.Resize(new(0.73f));      // so there is room for a choir
        Stand(pipkin: 510, guest: 790);
        Alongside(Game.Conductor.Enter());
        Alongside(drum.Enter());
        Allow(OneOf(bars.Where(static bar => bar.IsFree)).Played().TakesBack(), bar => { Ring(bar); Alongside(bar.Leap()); });
        await Catch(things);
        Bar[] touches = [.. bars.Take(things.Length), .. bars.Take(2)];      // flour and egg take two
        await Each(touches, left => OneOf(left).Pressed().Saying(Voices.PressIt).Quietly(left.Count < touches.Length), bar => Alongside(Strike(bar)));
        Alongside(SongSheet.Play(syrupTray));
        var landed = Catch(whisks);
        await (await syrupTray.TryOn(Pour, Voices.Syrup)).End();
        await Any(OneOf(whisks.Select(static whisk => whisk.Parent!)).Played(), OneOf<Thing>(whisks).DroppedOn(drum)).Saying(Voices.Whisk);
        await landed;
        await drum.Done();
        await Task.WhenAll(whisks.Select(JumpIn));
        ComeNear();
        await DrumUp();
        Alongside(InARow(bars, 0.07f, static bar => bar.Ring()));
        Allow(drum.Pressed().TakesBack(), () => Game.Hiccup(drum));
        await Next();
    }

    void Ring(Bar bar)
    {
        bar.Ring();
        Game.Conductor.Beat();
        foreach (var (place, singer) in singers[..joined].Index())
        {
            singer.OpenMouth(0.35f);
            singer.Hop(20 + 12 * place, 0.3f);
        }
    }

    /// <summary>He falls out of the sky, and sings along at once.</summary>
    void Join()
    {
        if (joined == singers.Length) return;
        Alongside(singers[joined++].PlumpIn(Effects.La, speed: 0.8f + 0.15f * joined));
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Resize(Vector2.One);
    }

    /// <summary>What stands there jumps into the drum, head over heels. Flour and sugar send their spoons, and an egg cracks first.</summary>
    Task Strike(Bar bar)
    {
        Ring(bar);
        Join();
        broth.StandAt(++struck / 8f);                // with each note there is more in it
        drum.ScaleTo(new Vector2(1 + 0.01f * struck, 1 + 0.03f * struck), 0.3f, ease: Ease.Back);
        if (struck == 8) Alongside(RunOn());
        Game.Pipkin.Smile();
        var thing = bar.Children.OfType<Portion>().First();
        if (thing.Children.OfType<Spoonful>().FirstOrDefault() is { } spoon) return spoon.JumpInto(drum);
        if (thing.Picture != Pantry.EggWhite) return thing.Plunge(290, 0.5f);
        thing.Picture = Pantry.EggWhiteCrack;
        Play(Effects.EggTap);
        return thing.Hop(160, 0.45f);
    }

    /// <summary>The tune runs on by itself, and the drum is so full that it burps: flour in everybody's face!</summary>
    async Task RunOn()
    {
        await After(0.3f);
        await InARow(bars[things.Length..], 0.15f, bar => Ring(bar));
        Play(Effects.Burp);
        drum.Squash(0.2f);
        foreach (var friend in singers.Append(Game.Pipkin).Append(Game.Guest))
        {
            Passing(new Particles(friend, Sprays.Cloud(Pantry.FlourPuff) with { Width = (60, 150), Area = new(70, 30) }, 0, -30, order: 8)).Burst(5);
            friend.Squash(0.15f);
        }
    }

    /// <summary>They fall onto their bars, one after the other.</summary>
    static Task Catch(Item[] things) => Task.WhenAll(things.Select(static (thing, i) => ((Bar)thing.Parent!).Catch(thing, delay: 0.12f * i)));

    /// <summary>The first that is taken is the one: the others go.</summary>
    async Task Pour(TrayChoice bottle)
    {
        syrupTray.Close();
        var syrup = syrups[bottle.Index];
        Game.Flavour = syrup.Colour;
        half.Picture = Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Game.Flavour);
        batter.Picture = Vessels.BowlFillBatter.Recoloured(Palette.Cream, Game.Flavour);
        await bottle.PourInto(drum, syrup.Liquid, drum.Heap(Pantry.OilPuddle.Recoloured(Palette.Butter, syrup.Colour), 0.8f));
    }

    /// <summary>Into the drum, one on either side.</summary>
    async Task JumpIn(Item whisk, int number)
    {
        var side = 2 * number - 1;
        Ring((Bar)whisk.Parent!);
        whisk.PutOn(sticks);
        await whisk.JumpTo(new(100 * side, 165), 290, 0.4f, turn: -16 * side);
        Play(Effects.Splash);
    }

    /// <summary>In the middle of the choir, which hops on it.</summary>
    void ComeNear()
    {
        const float seconds = 0.5f;
        foreach (var gone in (Thing[])[stand, frame]) gone.MoveTo(gone.Position - new Vector2(0, 700), seconds, ease: Ease.In);
        drum.Order = 9;
        drum.ScaleTo(1.9f, seconds, ease: Ease.Back);
        drum.MoveTo(0, -350, seconds, ease: Ease.Back);
        foreach (var whisk in whisks)                // before no face
        {
            whisk.ScaleTo(0.5f * whisk.Scale, seconds);
            whisk.MoveTo(1.5f * whisk.Position.X, 85, seconds);
        }
        Play(Effects.DrumRoll);
    }

    /// <summary>Each tap is a beat, harder than the one before, and who keeps the finger on it gets a drum roll.</summary>
    async Task DrumUp()
    {
        const int enough = 9;
        for (var beats = 0; beats < enough;)
        {
            if (!Game.Loop.Pointer.IsDown || beats == 0) await drum.Pressed().Saying(Voices.MixIt).Quietly(beats > 0);
            beats++;
            Play(Effects.Drum, speed: beats % 2 == 0 ? 1 : 1.15f);
            whisks[beats % 2].Hop(60 + 20 * beats, 0.25f);
            drum.Squash(0.015f * beats, 0.2f);
            foreach (var friend in singers.Append(Game.Pipkin).Append(Game.Guest)) friend.Hop(20 + 14 * beats, 0.3f);
            drum.Stir(25);
            drum.Mix((float)beats / enough, [half, batter], with: sticks);
            Game.Conductor.Beat();
            await After(0.15f);
        }
        Play(Effects.Cymbal);
        foreach (var whisk in whisks) whisk.MoveTo(whisk.Position + new Vector2(0, 1200), 0.6f, ease: Ease.In);
        Cheer(drum);
    }
}
