namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// Nobody has a pan here: the millstone is of iron, and as wide as the table, and the further its sails are turned, the hotter it is. Its roof turns over like a pancake
/// and lands in another colour, until the heat blows it off.
/// </summary>
sealed class Frying(PancakeMakerGame game, Vessel bowl) : Panel<PancakeMakerGame>(game)
{
    const int Hottest = 7;
    const float Warm = 0.4f;                         // it has been in the sun
    static readonly Equipment<Palette> stoves = new("PanCake", "Stove", Palette.Teal, Palette.Coral, Palette.Plum) { ComesByItself = true };
    static readonly Vector2 middle = new(130, 0);
    static readonly (float X, float Y, float Wide)[] places = [(-156, 46, 240), (146, 46, 268), (0, -52, 300)];      // each is larger than the one before
    static readonly Ware stone = new(PancakeMaker.Pictures.Millstone.Recoloured(Palette.White, Palette.Iron), PancakeMaker.Pictures.MillstoneFront) { Surface = (0, 0.02f, 0.86f) };

    static Drawing Look(Palette colour) => PancakeMaker.Pictures.MillHearth.Recoloured(Palette.Teal, colour);
    static Hearth Hearth(Palette colour) =>
        new(Look(colour), Look(colour).Recoloured(Palette.Iron, Palette.Orange)) { Knob = PancakeMaker.Pictures.CogTab, Seat = (0, -95, 150) };

    protected override async Task Steps()
    {
        bowl.PutOn(this, -710, -310);
        (bowl.IsVisible, bowl.Scale) = (false, new(0.62f));
        var stove = new Stove(this, middle.X, -320, Hearth(Palette.Teal)) { IsVisible = false, CountsFrom = 10, Bar = 700 };
        var sails = new Wheel(this, PancakeMaker.Pictures.MillSails, middle.X, 170, 800) { Order = -1 };
        stove.Top.Order = 1;                         // it hides the flames
        var pan = new FryingPan(stove, 0, 40, stone) { Scale = new(1.5f) };
        var heat = new Image(pan.Inside, PancakeMaker.Pictures.HotRim, width: pan.Width) { Opacity = Warm, LetsPressesThrough = true };
        Stand(pipkin: -640, guest: 760);
        var roof = new Item(this, PancakeMaker.Pictures.MillRoof, middle.X, 90, 900, order: 3) { HasShadow = false };
        await using (await stoves.TryOn(stove, Any(roof.Pressed(), roof.PulledOut()), colour =>
        {
            (stove.Look, roof.Picture, roof.Turn) = (Hearth(colour), PancakeMaker.Pictures.MillRoof.Recoloured(Palette.Teal, colour), 0);
            roof.JumpTo(new(middle.X, 90), 260, 0.6f, turn: 360);
        })) await stove.TurnedOn();
        Alongside(BlowOff(roof));
        await Heat(stove, sails, pan, heat);
        var butter = await Butter(pan);
        var pancakes = await Pour(pan);
        foreach (var pat in butter) pat.FadeTo(0, 1);      // they have drunk it
        await pan.Cook(pancakes);
        await Toss(pan, pancakes);
        await Lift(pan, pancakes);
        await stove.TurnedOff();
        stove.Leave();
        await Game.Pancakes.MoveTo(0, -230, scale: 1);
        await Next(Game.Pancakes);
    }

    /// <summary>Like the lid of a kettle, and never seen again.</summary>
    async Task BlowOff(Thing roof)
    {
        Play(Effects.Whistle);
        Game.Guest.Glance(new(400, 900), 1.5f);
        (roof.IsOnTop, roof.Turn) = (true, 0);
        roof.ScaleTo(0.45f, 0.4f);
        await roof.JumpTo(new(1300, 900), 300, 0.9f, turn: -900);
        roof.IsVisible = false;
    }

    /// <summary>The further its sails are turned, the hotter. The last bit is too much.</summary>
    async Task Heat(Stove stove, Wheel sails, FryingPan pan, Image glow)
    {
        var thermometer = new Thermometer(this, -740, -270, coldest: 0, hottest: 130) { Pace = 200, IsVisible = false };
        stove.Heat = 0.5f;
        await thermometer.Enter();
        for (var press = 1; press <= Hottest; press++)
        {
            await Any(sails.Turned(way: 110), pan.RubbedOn(pan, 110).TakesBack(), pan.Pressed().TakesBack()).Saying(Voices.TurnIt).Quietly(press > 1);
            sails.Push();
            var part = press / (float)Hottest;
            Play(Effects.Chime, speed: 0.7f + part);
            thermometer.Goal = Math.Min(20 * press, 120);
            thermometer.Squash(0.1f * part, 0.3f);
            stove.Heat = 0.5f + 0.8f * part;
            glow.FadeTo(float.Lerp(Warm, 1, part), 0.2f);
        }
        Play(Effects.Kettle);
        Alongside(Game.Ears.Jolt());
        thermometer.Leave();
        (stove.Heat, sails.IsDriven) = (1, true);
    }

    async Task<Food[]> Butter(FryingPan pan)
    {
        var pats = new[] { -840, -655, -470 }.Select(x => new Food(this, Pantry.ButterPat, x, -320, 185) { IsVisible = false }).ToArray();
        var melted = 0;
        await Enter(pats);
        // It skates round the hot pan.
        await Each(pats, left => OneOf(left).RubbedOn(pan, 240).OrPressed(OneOf(left)).Saying(Voices.Butter).Quietly(left.Count < 3), pat =>
        {
            Game.Ears.Heat(++melted / (float)pats.Length);
            return pan.Melt(pat, 1.2f);
        });
        return pats;
    }

    async Task<Food[]> Pour(FryingPan pan)
    {
        var ladle = new Spoon(this, Vessels.Ladle, Vessels.LadleBatter, -470, -300, 190) { From = bowl, Liquid = Liquid.Thick(Palette.Cream), IsVisible = false };
        var pancakes = places.Select(place => new Food(pan.Bottom, Sweets.PancakeRaw, place.X, place.Y, place.Wide, order: 4)
            { Looks = [Sweets.PancakeHalf], IsVisible = false, HasShadow = false }).ToArray();
        await Enter(bowl, ladle);
        foreach (var pancake in pancakes) await ladle.EmptiedOn([pan], _ => pancake.Spread());
        Leave(ladle, bowl);
        return pancakes;
    }

    /// <summary>The child pulls the pan down and lets go: all three fly up at once, and land on their other side.</summary>
    async Task Toss(FryingPan pan, Food[] pancakes)
    {
        var rest = pan.Position;
        await pan.Flung(new(0, -130)).Saying(Voices.FlipIt);
        Play(Effects.Boing);
        pan.StayHere();                              // and no longer before its cog
        pan.MoveTo(rest, 0.25f, ease: Ease.Back);
        Game.Ears.CoolDown();
        await Task.WhenAll(pancakes.Select(pancake => pan.Toss(pancake, Sweets.PancakeBaked)));
    }

    /// <summary>They pop up as out of a toaster, one by one or all in one go of the finger, and each one startles the dog more.</summary>
    async Task Lift(FryingPan pan, Food[] pancakes)
    {
        Game.Pancakes.PutOn(this, -690, -330);
        Game.Pancakes.Scale = new(0.5f);
        await Game.Pancakes.Enter();
        var popped = 0;
        await Each(pancakes, left => OneOf(left).Played().Saying(Voices.TakeItOut).Quietly(popped > 0), pancake =>
        {
            Play(Effects.ToasterPop, speed: 1 + 0.15f * popped);
            pan.Squash(0.05f);
            Game.Guest.Hop(30 * ++popped);
            return Game.Pancakes.Catch(pancake);
        });
    }
}
