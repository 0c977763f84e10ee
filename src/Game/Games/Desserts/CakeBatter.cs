/*
 * Shared course of a batter: the ingredients go into the bowl in a fixed order, then it is mixed.
 * A subclass brings the bowl and further ingredients, may colour the batter through Flavour, and
 * can put in a step of its own before the mixing. The constructor builds it all and lets it wait;
 * Steps then brings it in bit by bit.
 */
namespace Pipkin.Games.Desserts;

/// <summary>Sugar, flour, oil and an egg, salt, milk and whatever else: sugar and milk are closed, and the child opens them.</summary>
abstract class CakeBatter : Panel
{
    const float Side = 520, Foot = -335;
    readonly Portion Sugar, Flour, Oil, Egg, Salt, Milk;
    readonly Portion[] More;
    readonly Cap Cap;
    readonly Mixing Mixing;
    readonly Content Half, Batter;                   // mixed

    protected CakeBatter(Game game, Ware bowl, params Ingredient[] more) : base(game)
    {
        // Comes first, because Stand hands the bowl to each portion.
        Bowl = new(this, bowl, 0, -210, 580);
        Sugar = Stand(Ingredient.Sugar with { Packet = Pantry.SugarPack });
        (Flour, Oil, Egg, Salt, Milk) = (Stand(Ingredient.Flour), Stand(Ingredient.Oil), Stand(Ingredient.Egg), Stand(Ingredient.Salt), Stand(Ingredient.LittleMilk));
        More = [.. more.Select(Stand)];
        Cap = new(Milk, Pantry.MilkBottleCap);
        (Half, Batter) = (Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter));
        Mixing = new(this, MixingTool.HandMixer, Bowl, 600, -200, Half, Batter);
        Wait([Bowl, Sugar, Flour, Oil, Egg, Salt, Milk, .. More]);
    }

    protected Vessel Bowl { get; }

    /// <summary>What gives it its colour.</summary>
    protected Palette Flavour
    {
        // Both pictures are recoloured from the plain ones, so setting it again replaces the
        // colour and doesn't mix with the last.
        set
        {
            Half.Picture = Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, value);
            Batter.Picture = Vessels.BowlFillBatter.Recoloured(Palette.Cream, value);
        }
    }

    Portion Stand(Ingredient kind) => Portion.Standing(this, kind, Bowl, Side, Foot);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, Sugar);
        // The first press just opens the packet; pouring starts with OneByOne, after the picture
        // has changed.
        await Sugar.Pressed().Saying(Voices.OpenIt);
        Game.Play(Effects.Pop);
        await Sugar.Become(Pantry.SugarPackOpen, 0.15f);
        await Portion.OneByOne(Sugar, Flour, Oil, Egg);
        await Next();
        Game.App.ShowInterstitial();
        await Portion.OneByOne(Salt);
        // Milk comes in by itself, since its cap must be off before its turn to be poured.
        await Milk.Enter();
        await Cap.PoppedOff();
        await Portion.OneByOne([Milk, .. More]);
        await BeforeMixing();
        await Mixing.Run();
        await Next();
    }

    /// <summary>What else goes in.</summary>
    protected virtual Task BeforeMixing() => Task.CompletedTask;
}
