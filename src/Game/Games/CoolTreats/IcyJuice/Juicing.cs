namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>
/// The frog's throat swells up, as frogs' throats do, until it is as large as he is, and see-through. Fruit, sugar, ice and milk stick to his tongue. Pulled back and let go,
/// they fly in there, unless it is frozen to them, and whirl as soon as somebody presses the button on his coat. Each makes him larger and lengthens the straw round his eyes,
/// and at last the juice runs through it.
/// </summary>
sealed class Juicing(IcyJuiceGame game) : Panel<IcyJuiceGame>(game)
{
    static readonly Ingredient
        sugar = Ingredient.Sugar with { Packet = Pantry.SugarBowl, Width = 290, Emptied = Pantry.BowlSmallEmpty },
        ice = FruitBowl.Of(Pantry.IceCube, Voices.Ice),
        milk = Ingredient.LittleMilk with { Heap = (Pantry.MilkPuddle, 0.6f), Packet = Pantry.MilkBowl, Width = 290, Emptied = Pantry.BowlSmallEmpty };

    static Collage Jugful(Picture fruit) => new($"jugful of {fruit.Name}", new(400, 600), (fruit, -85, 205, 200), (fruit, 85, 205, 200),
        (fruit, -105, 75, 200), (fruit, 105, 75, 200), (fruit, 0, 130, 200), (fruit, 0, -10, 200));

    readonly Vector2 mouth = game.Guest.Opening;     // where it is when he isn't a blender

    protected internal override View View => IcyJuiceGame.Close;

    protected override async Task Steps()
    {
        var (glass, straw, fruit) = (Game.Glass, Game.Spectacles, Game.Fruit);
        const float middle = -40, slim = 1.82f, meal = 0.11f;
        var blender = new Blender(this, middle, ThroatAt(slim))
        {
            IsVisible = false, Scale = new(slim / 2), Bar = 590, Stops = static machine => machine.HeldFor(0.4f).ShownAtOnce(),
            Look = (Pictures.CoatButton, new(Pictures.PouchBack, Pictures.PouchFront, Pictures.PouchFill)),
        };
        blender.Cover();
        Stand(pipkin: 800);
        Game.ShowFrog(middle, slim);
        Game.Guest.Opening = new(0, -30);            // his mouth is that of his throat now
        Play(Effects.DeepBreath);
        Game.Guest.HoldBreath(0.5f);
        await blender.PopUp();
        await blender.Opened();
        await blender.Lid.JumpOnto(Game.Pipkin, 0, 225, scale: 0.55f);        // somebody has to hold it
        var (flung, eaten) = (0, 0);
        Portion[] portions = [.. new[] { FruitBowl.Of(fruit.Piece, fruit.Name) with { Heap = (Jugful(fruit.Piece), 0.8f) }, sugar, ice, milk }.Select(kind =>
            new Portion(this, kind, blender.Jug, -560, -335, 350))];
        ComeLater(portions);
        var flights = new List<Task>();
        foreach (var portion in portions)
        {
            var tongue = new Tongue(Game.Guest);
            var arrival = portion.Enter();
            Alongside(arrival);
            tongue.Hold(portion);
            if (portion.Kind == ice) await Thaw(portion, arrival);
            else await portion.Flung(new(-190, -60)).OrPressed(portion).Saying(portion.Kind.Name);
            tongue.LetGo();
            flights.Add(Fling(portion));
            await After(0.4f);                       // it has hardly landed when the next one sticks there
        }
        await Task.WhenAll(flights);
        await blender.Close();
        var juice = blender.Jug.Fill(fruit.Colour);
        blender.Meanwhile = RollEyes;
        await blender.Blend(juice);
        Alongside(Overdo());
        await blender.TurnedOff();
        glass.PutOn(this, 480, -215);
        glass.Scale = new(1.45f);
        await glass.Enter();
        await straw.Reach(blender.Lid.Place, glass.ToScene(0, 0.6f * glass.Extent.Y));
        await OneOf<Thing>([Game.Guest, blender.Jug, glass]).HeldFor(1.6f, filling: GoTheLongWay, round: new(0.01f)).Saying(Voices.PourItIn);
        Play(Effects.PourWater);
        await glass.Fill(fruit.Colour).Rise(0.8f);
        await straw.RunDry();
        Game.Guest.Cheer(2);
        await Next(glass);

        // So cold! His tongue is frozen to it, and a touch breaks it off.
        async Task Thaw(Portion cubes, Task arrival)
        {
            var (splinters, isFrozen) = (new Particles(cubes, Sprays.Chips(Pantry.IceCube), order: 1), true);
            Alongside(Shiver());
            await cubes.Pressed().Saying(cubes.Kind.Name);
            await arrival;
            isFrozen = false;
            Play(Effects.GlassRing);
            splinters.Burst(14);

            async Task Shiver()
            {
                Play(Effects.Shudder);
                while (isFrozen) await Game.Guest.Shake(7, 0.4f);
            }
        }

        // Each of them turns once more in the air, and stays below his eyes.
        async Task Fling(Portion portion)
        {
            var jug = blender.Jug;
            portion.NameAloud();
            portion.IsOnTop = true;
            portion.ScaleTo(0.5f, 0.4f);
            await portion.JumpTo(portion.Parent!.ToLocal(jug.ToScene(0, 0.45f * jug.Width)), 20, 0.45f, turn: 360 * flung++ + 180);
            await portion.Spill(bounce: -100);       // below all faces
            straw.Wind(0.2f + 0.2f * flung);
            Swell(slim + meal * ++eaten);
            if (eaten == portions.Length) Alongside(Burp());
        }

        // He, and his throat with him.
        void Swell(float size)
        {
            const float seconds = 0.4f;
            Play(Effects.Gulp, speed: 1.3f - 0.15f * eaten);
            Game.Guest.GrowTo(size, seconds);
            blender.ScaleTo(size / 2, seconds, ease: Ease.Back);
            blender.MoveTo(middle, ThroatAt(size), seconds, ease: Ease.Back);
        }

        // That was too much. One piece comes up again in a bubble, and somebody is glad of it.
        async Task Burp()
        {
            var bubble = new Thing(this, middle, 130, Layers.Controls - 2) { Scale = new(0.2f), LetsPressesThrough = true };
            var piece = new Image(bubble, fruit.Piece, width: fruit.Piece.WidthIn(130)) { LetsPressesThrough = true };
            var skin = new Image(bubble, Interface.Bubble, width: 250, order: 1) { LetsPressesThrough = true };
            Play(Effects.Burp, speed: 0.7f);
            bubble.ScaleTo(1, 0.6f, ease: Ease.Back);
            await bubble.JumpTo(new(560, 190), 90, 1.2f);
            Play(Effects.Pop);
            skin.Remove();
            await Game.Pipkin.Taste(piece);
            bubble.Remove();
        }

        // Twice round each eye, and only then into the glass. Whoever lets go sees it stop in there.
        void GoTheLongWay(float part)
        {
            juice.StandAt(1 - 0.9f * part);
            straw.Lead(fruit.Colour, part);
        }

        // All is juice by now. Somebody should hold it down!
        async Task Overdo()
        {
            for (var hop = 1; blender.IsOn; hop++)
            {
                blender.Hop(Math.Min(90, 25 * hop), 0.35f);
                Game.Guest.Hop(Math.Min(90, 25 * hop), 0.35f);
                Play(Effects.DropPlate);
                Alongside(Game.Pipkin.PointAt(blender.Switch.Place));
                await After(0.5f);
            }
        }

        // As it whirls in the jug, so it does in his head.
        async Task RollEyes()
        {
            for (var turn = 0f; blender.IsOn; turn += 0.4f)
            {
                Game.Guest.Stares = Game.Guest.Place + 400 * new Vector2(MathF.Cos(turn), MathF.Sin(turn));
                await After(0.03f);
            }
            Game.Guest.Stares = null;
            Game.Guest.Wobble(8);
        }
    }

    /// <summary>How high the middle of his throat is, if he is so large.</summary>
    static float ThroatAt(float size) => IcyJuiceGame.Close.Back - 8 + 68.2f * size;

    /// <summary>He has swallowed.</summary>
    protected internal override void TidyUp() => Game.Guest.Opening = mouth;
}
