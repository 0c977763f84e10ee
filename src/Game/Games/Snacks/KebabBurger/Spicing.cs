namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Salt and pepper go into the mince. The bowl is a teacup of the merry-go-round: with the mixer in it, it waltzes through the ring.</summary>
sealed class Spicing(KebabBurgerGame game) : MixingTable(game, KebabBurgerGame.FairBowl,
    [Pictures.MinceFill], Ingredient.MincedMeat, Ingredient.Salt, Ingredient.Pepper)
{
    protected override MixingTool Tool => MixingTool.HandMixer;
    protected override Func<Action<float>, Task> Drive => Waltz;

    async Task Waltz(Action<float> mix)
    {
        const int rounds = 2;
        var home = Bowl.Position;
        Play(Effects.Whee);
        await Mixing.ByItself(part =>
        {
            var (sin, cos) = MathF.SinCos(rounds * MathF.Tau * part);
            Bowl.MoveTo(home.X + 330 * sin, home.Y + 45 - 45 * cos, 0.12f, scale: 0.9f + 0.1f * cos, ease: Ease.Linear);
            Bowl.Turn = 8 * sin;
            mix(part);
        });
    }

    /// <summary>He may still be looking for something.</summary>
    protected internal override void TidyUp() => Game.Guest.PutOn(Game, 300, 150);
}
