namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// On the stove, with a pinch of salt, the jelly gets clear as ice, and that needs some: a finger that runs along the icicles plays them, and down they go into the
/// pot, with somebody on top who finds that much too hot.
/// </summary>
sealed class Cooking(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const int Icicles = 6, Turns = 10;
    const float Top = 552, Melting = 0.5f;

    protected override async Task Steps()
    {
        var stove = new Stove(this, 130, -240) { Scale = new(1.1f) };
        var pot = new Pot(stove);
        var salt = new Portion(this, Ingredient.Salt, pot, 680, -270);
        var smooth = pot.Fill(Game.Flavour.Colour);
        var (played, stirred) = (0, 0f);
        Image[] icicles = [.. Enumerable.Range(0, Icicles).Select(Hang)];
        salt.Gives = Game.House.ThrowIn;
        ComeLater(stove, salt);
        pot.Fill(Game.Flavour.Colour).Stand();
        Game.House.StandBehind(this);
        Stand(pipkin: 700);
        stove.Measure(20, 90, pace: 35);
        await stove.DropIn();
        await stove.TurnedOn();
        pot.IsHot = true;
        Alongside(Game.House.Scold());
        await Portion.OneByOne(salt);
        await Each(icicles, Called, Dive);
        Game.Family.Cheer();
        Cheer(pot);
        await After(0.3f);

        // There are icicles all over the cave: who would guess that these are meant?
        static Invitation<Image> Called(IReadOnlyList<Image> left)
        {
            var played = OneOf(left).Played().Saying(Voices.DropItIn);
            return left.Count == Icicles ? played.ShownAtOnce() : played.Quietly();
        }

        // The shorter, the higher it rings.
        Image Hang(int number)
        {
            var icicle = new Image(this, Pictures.Icicle, -262 + 140 * number, 0, 120 - 8 * number, order: 3);
            icicle.Position = new(icicle.Position.X, Top - icicle.Height / 2);
            icicle.WhenTouched = () => Game.PlayNote(Effects.GlassRing, number);
            return icicle;
        }

        async Task Dive(Image icicle)
        {
            var (isIn, high) = (false, icicle.Height);
            Game.PlayNote(Effects.GlassRing, played++);
            Alongside(Game.House.RideOn(icicle, new(0, 0.7f * high), () => isIn));
            await icicle.MoveToPlace(pot.ToScene(pot.Middle + new Vector2(0, 0.5f * high)), 0.3f, ease: Ease.In);
            Play(Effects.Splash, speed: 0.8f + 0.1f * played);
            isIn = true;
            icicle.PutOn(pot.Inside);
            (icicle.Order, icicle.FillFrom) = (Layers.Above, FillFrom.Top);
            pot.Squash(0.03f * played, 0.3f);
            icicle.FillTo(0, Melting, ease: Ease.Linear);
            icicle.MoveTo(icicle.Position - new Vector2(0, high), Melting, ease: Ease.Linear);
            for (var turn = 0; turn < Turns; turn++)
            {
                await After(Melting / Turns);
                pot.Stir(45);
                pot.Mix(stirred += 1f / (Turns * Icicles), [smooth], icicle);
            }
            icicle.Remove();
        }
    }
}
