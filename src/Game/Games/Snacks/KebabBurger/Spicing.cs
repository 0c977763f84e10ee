namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Salt and pepper go into the mince. The bowl is a teacup of the merry-go-round: pulled back and let go, it whirls round the ring, and that mixes it.</summary>
sealed class Spicing(KebabBurgerGame game) : MixingTable(game, KebabBurgerGame.FairBowl,
    [Pictures.MinceFill], Ingredient.MincedMeat, Ingredient.Salt, Ingredient.Pepper)
{
    const float Large = 1.2f;                        // somebody could sit in it

    protected override Task Steps()
    {
        Bowl.Scale = new(Large);
        return base.Steps();
    }

    protected override async Task Mix(Content[] looks)
    {
        await Bowl.Done();
        await Any(Bowl.Flung(new(-230, 0)), Bowl.Pressed().TakesBack()).Saying(Voices.MixIt).ShownAtOnce();
        Play(Effects.Whee);
        await Mixing.ByItself(part => Ride(part, looks));
    }

    /// <summary>Twice round: small below the public, and large where the child sits.</summary>
    void Ride(float part, Content[] looks)
    {
        const int rounds = 2;
        var (sin, cos) = MathF.SinCos(rounds * MathF.Tau * part);
        Bowl.MoveTo(620 * sin, -140 - 70 * cos, 0.12f, scale: Large * (0.76f + 0.24f * cos), ease: Ease.Linear);
        Bowl.Turn = 14 * sin;
        Bowl.Stir(70);
        Bowl.Mix(part, looks, Bowl);
        if ((int)(part * 24) % 3 == 0) Game.Celebration.Burst(Bowl.Place, 4);
    }

    /// <summary>He may still be looking for something.</summary>
    protected internal override void TidyUp() => Game.Guest.PutOn(Game, 300, 150);
}
