namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Salt and pepper go into the mince. The bowl is a teacup of the merry-go-round: pulled back and let go, it whirls round the ring, and that mixes it.</summary>
sealed class Spicing : Panel<KebabBurgerGame>
{
    readonly Vessel cup;
    readonly Content mixed;
    readonly Portion[] portions;

    public Spicing(KebabBurgerGame game) : base(game)
    {
        cup = new(this, KebabBurgerGame.FairBowl, 0, -210, 580, order: 2);
        portions = [.. new[] { Ingredient.MincedMeat, Ingredient.Salt, Ingredient.Pepper }.Select(kind => Portion.Standing(this, kind, cup, 500, -330))];
        mixed = cup.Fill(Pictures.MinceFill);
        ComeLater([cup, .. portions]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        await cup.Enter();
        await Portion.OneByOne(portions);
        await cup.Done();
        await Any(cup.Flung(new(-230, 0)), cup.Pressed().TakesBack()).Saying(Voices.MixIt).ShownAtOnce();
        Play(Effects.Whee);
        await Mixing.ByItself(Ride);
        await Next(cup);
    }

    /// <summary>Twice round: small below the public, and large where the child sits.</summary>
    void Ride(float part)
    {
        const int rounds = 2;
        var (sin, cos) = MathF.SinCos(rounds * MathF.Tau * part);
        cup.MoveTo(620 * sin, -140 - 70 * cos, 0.12f, scale: 0.76f + 0.24f * cos, ease: Ease.Linear);
        cup.Turn = 14 * sin;
        cup.Stir(70);
        cup.Mix(part, [mixed], cup);
        if ((int)(part * 24) % 3 == 0) Game.Celebration.Burst(cup.Place, 4);
    }

    /// <summary>He may still be looking for something.</summary>
    protected internal override void TidyUp() => Game.Guest.PutOn(Game, 300, 150);
}
