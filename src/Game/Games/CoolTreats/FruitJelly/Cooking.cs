namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// Two sit in the tub already, and it is cold. A small sun below, and salt that foams: that is a bath! A finger that runs along the icicles plays them, down they go, and on
/// each of them sits one more who wants to get in. The tub swells, and at last the cook can't stand there any longer.
/// </summary>
sealed class Cooking(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const int Early = 2, Icicles = 3, Turns = 10;
    const float Top = 660, Melting = 0.5f, Growth = 0.085f;
    static readonly Ware tub = Ware.Pot with { Back = Vessels.PotBack.Recoloured(Palette.Coral, Palette.White), Front = Pictures.BathTub };
    /// <summary>Where they sit, from the middle of the surface, and how large they are.</summary>
    static readonly (float X, float Y)[] seats = [(-66, 22), (70, 22), (-128, 46), (132, 46), (2, 66)];

    protected override async Task Steps()
    {
        var stove = new Stove(this, 90, -241) { Scale = new(1.15f) };
        var pot = new Pot(stove, ware: tub);
        var salt = new Portion(this, Ingredient.Salt, pot, 560, -270);
        var smooth = pot.Fill(Game.Flavour.Colour);
        var foam = new Image(pot.Inside, Pictures.BathFoam, pot.Middle.X, pot.Middle.Y - 18, 0.99f * pot.Surface, order: Layers.Above + 20) { LetsPressesThrough = true };
        var foot = pot.Position.Y - pot.Extent.Y;
        var (played, stirred) = (0, 0f);
        Image[] early = [.. Enumerable.Range(0, Early).Select(number => Bather(pot.Inside, number))];
        foreach (var (number, bather) in early.Index()) bather.Position = Seat(number);
        Image[] icicles = [.. Enumerable.Range(0, Icicles).Select(Hang)];
        salt.Gives = Game.House.ThrowIn;
        ComeLater(stove, salt, foam);
        pot.Fill(Game.Flavour.Colour).Stand();
        Game.House.StandBehind(this);
        Stand(pipkin: 640);
        stove.Measure(0, 38, pace: 19);              // a warm bath
        await stove.DropIn();
        await stove.TurnedOn();
        pot.IsHot = true;
        foreach (var bather in early) bather.Hop(60);
        Alongside(Game.House.Scold());
        await Portion.OneByOne(salt);
        Alongside(foam.PopUp());
        await Each(icicles, Called, Dive);
        Game.Family.Cheer();
        await JumpIn();
        Cheer(pot);
        await Spout();

        // There are icicles all over the cave: who would guess that these are meant?
        static Invitation<Image> Called(IReadOnlyList<Image> left)
        {
            var played = OneOf(left).Played().Saying(Voices.DropItIn);
            return left.Count == Icicles ? played.ShownAtOnce() : played.Quietly();
        }

        Vector2 Seat(int number) => pot.Middle + new Vector2(seats[number].X, seats[number].Y);

        // Up to his tummy in there.
        Image Bather(Thing on, int number) => new(on, Pictures.Skater, width: 172, order: Layers.Above - (int)seats[number].Y)
            { FillFrom = FillFrom.Top, Fill = 0.66f, WhenTouched = () => Play(Effects.Whistle) };

        // The shorter, the higher it rings.
        Image Hang(int number)
        {
            var icicle = new Image(this, Pictures.Icicle, -190 + 282 * number, 0, 150 - 12 * number, order: 3);
            icicle.Position = new(icicle.Position.X, Top - icicle.Height / 2);
            icicle.WhenTouched = () => Game.PlayNote(Effects.GlassRing, number);
            return icicle;
        }

        async Task Dive(Image icicle)
        {
            var (number, high) = (played++, icicle.Height);
            Game.PlayNote(Effects.GlassRing, number);
            var bather = Bather(icicle, Early + number);
            bather.Position = new(0, 0.2f * high);
            Play(Effects.Whee, speed: 0.9f + 0.1f * number);
            await icicle.MoveToPlace(pot.ToScene(pot.Middle + new Vector2(0, 0.5f * high)), 0.3f, ease: Ease.In);
            bather.PutOn(pot.Inside);
            bather.Order = -(int)seats[Early + number].Y + Layers.Above;
            bather.ScaleTo(1, 0.2f);
            bather.JumpTo(Seat(Early + number), 130, 0.4f);
            icicle.PutOn(pot.Inside);
            (icicle.Order, icicle.FillFrom) = (Layers.Above - 1, FillFrom.Top);
            Splash();
            icicle.FillTo(0, Melting, ease: Ease.Linear);
            icicle.MoveTo(icicle.Position - new Vector2(0, high), Melting, ease: Ease.Linear);
            Alongside(Melt(icicle));
        }

        // The cook doesn't wait for that.
        async Task Melt(Image icicle)
        {
            for (var turn = 0; turn < Turns; turn++)
            {
                await After(Melting / Turns);
                pot.Mix(stirred += 1f / (Turns * Icicles), [smooth], icicle);
            }
            icicle.Remove();
        }

        // Each time it is larger, and on its foot.
        void Splash()
        {
            var size = 1 + Growth * played;
            Play(Effects.Splash, speed: 1.2f - 0.1f * played);
            pot.ScaleTo(size, 0.35f, ease: Ease.Back);
            pot.MoveTo(0, foot + size * pot.Extent.Y, 0.35f, ease: Ease.Back);
            pot.Squash(0.04f * played, 0.4f);
            foam.ScaleTo(new Vector2(1 + 0.05f * played, 1 + 0.22f * played), 0.35f, ease: Ease.Back);
            Game.Splash(pot.ToScene(pot.Middle), 6 * played);
            foreach (var bather in Bathers()) bather.TintTo(new(255, (byte)(255 - 17 * played), (byte)(255 - 14 * played)), 0.4f);        // it gets hot in there
        }

        // Hold your noses!
        async Task JumpIn()
        {
            var cook = Game.Pipkin;
            Play(Effects.DeepBreath);
            stove.ScaleTo(0.78f, 0.5f, ease: Ease.InOut);       // from here on it takes all the cave
            stove.MoveTo(stove.Position.X, -309, 0.5f, ease: Ease.InOut);
            await cook.Grow(-0.2f, 0.2f);
            Play(Effects.Whee, speed: 0.7f);
            cook.OpenMouth(0.6f);
            cook.PutOn(pot.Inside);
            (cook.Order, cook.IsOnItsFeet) = (Layers.Above - 90, false);
            _ = new Raft(cook, Pictures.BathFoam, -205, 350);         // he can't wait to be in there
            cook.ScaleTo(0.66f, 0.45f);
            await cook.JumpTo(pot.Middle + new Vector2(0, 196), 130, 0.5f, turn: 360);
            played++;
            Splash();
        }

        // That was one too many: up they all go, on a fountain of jelly.
        async Task Spout()
        {
            const float high = 105, seconds = 0.35f;
            var fountain = new Image(pot.Inside, Pictures.JellyFountain.Recoloured(Palette.Berry, Game.Flavour.Colour), width: 470, order: Layers.Above + 10)
                { FillFrom = FillFrom.Top, Fill = 0.1f, LetsPressesThrough = true };
            fountain.Position = pot.Middle + new Vector2(0, 62 - fountain.Height / 2);
            Play(Effects.Splash, speed: 0.6f);
            Play(Effects.Whee, speed: 1.3f);
            fountain.FillTo(0.75f, seconds, ease: Ease.Back);
            foreach (var one in Bathers().Append<Thing>(fountain).Append(Game.Pipkin)) one.MoveTo(one.Position + new Vector2(0, high), seconds, ease: Ease.Back);
            Game.Splash(pot.ToScene(pot.Middle + new Vector2(0, high)), 30);
            await After(0.6f);
        }

        IEnumerable<Image> Bathers() => pot.Inside.Children.OfType<Image>().Where(static one => one.Picture == Pictures.Skater);
    }

    /// <summary>He is dry again.</summary>
    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, 640);
}
