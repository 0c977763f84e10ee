namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>What the penguin takes for a hat springs into half a coconut, and he springs on: out to sea, in from the side, down from above. Where is he now?</summary>
sealed class Rice : SimmeringTable
{
    const float Small = 0.65f, Tall = 200, Pompon = 180, Sea = 0.6f;
    // Where he turns up with one thing after the other, which way round, and how large he is seen there.
    static readonly (Vector2 Place, float Turn, float Size)[] spots =
        [(new(480, 150), 0, 1), (new(-70, 205), 0, Sea), (new(775, 200), 90, 1), (new(560, 390), 180, 1), (new(480, 150), 0, 1)];
    static readonly Spray sparks = Sprays.Spatter(Interface.Flame) with
    {
        Opacity = 1, Width = (90, 50), Life = (0.8f, 1.3f), Speed = (900, 1500), Spread = 70, Area = new(210, 10),
    };
    readonly Rower rower;
    readonly Particles eruption;
    int eruptions;

    // Out of a coconut comes milk, whatever is poured in.
    public Rice(PokeBowlGame game) : base(game, static stove => new Pot(stove, ware: PokeBowlGame.Coconut), Pantry.RiceHeapCooked,
        Ingredient.Water with { Colour = Palette.Cream }, Ingredient.Rice, Ingredient.Oil, Ingredient.Sugar, Ingredient.Salt)
    {
        (Stove.Scale, Stove.Position) = (new(1.25f), new(-385, -135));
        eruption = new(Stove, sparks, 0, 60, order: -1);
        rower = new(game.Guest, Pictures.Paddle, 105, game.Guest.Right);
        _ = new Image(this, Pictures.Surfboard, -70, 78, 205, order: -1) { LetsPressesThrough = true };
        foreach (var (i, portion) in Portions.Index())
        {
            var (place, turn, size) = spots[i];
            var scale = size * MathF.Min(Small, Tall / (2 * portion.Extent.Y));
            var up = Vector2.Transform(Vector2.UnitY, Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));
            (portion.Position, portion.Scale, portion.Turn) = (place + (size * Pompon + scale * portion.Extent.Y) * up, new(scale), turn);
            portion.Asks = choice => Any(choice.Pressed(), game.Guest.PressedFor(choice.Things.First).TakesBack());
            portion.Gives = diver =>
            {
                diver.IsVisible = diver.LetsPressesThrough = true;     // who touches him on his way has found it, too
                Play(Effects.Boing, speed: 1.3f - 0.15f * i);
                if (diver == Portions[^1]) return SpringAlong(diver);
                SpringTo(spots[i + 1]);
                return diver.Plunge(100, 0.45f);
            };
        }
    }

    protected override void Added() => Alongside(Erupt(++eruptions));

    /// <summary>The volcano likes it. Each time it throws the coconut higher.</summary>
    async Task Erupt(int time)
    {
        Play(Effects.Drum, speed: 1.2f - 0.1f * time);
        eruption.Burst(7 * time);
        Pan.Hop(30 + 25 * time, 0.5f);
        Stove.Heat = 1 + 0.4f * time;
        await After(0.5f);
        Stove.Heat = 1;
    }

    void SpringTo((Vector2 Place, float Turn, float Size) spot)
    {
        const float seconds = 0.3f;
        var penguin = Game.Guest;
        penguin.IsOnItsFeet = false;
        penguin.Order = Layers.Friends - 1;          // behind Pipkin's back
        penguin.TurnTo(spot.Turn, seconds);
        penguin.ScaleTo(spot.Size, seconds);
        penguin.JumpTo(spot.Place, 120, seconds);
    }

    /// <summary>This time the springboard goes up, too. When it comes down, all others go up.</summary>
    async Task SpringAlong(Portion diver)
    {
        var penguin = Game.Guest;
        Play(Effects.Whee);
        penguin.TurnTo(0, 0);
        penguin.IsOnItsFeet = true;
        penguin.OpenMouth(1);
        Alongside(diver.Plunge(330, 0.6f, turns: 2));
        await penguin.Hop(620, 0.8f);
        Play(Effects.DropPlate);
        penguin.SquashDown(0.4f, 0.5f);
        Stove.Hop(70);
        Game.Pipkin.Hop(260, 0.6f);
        Game.Pipkin.OpenMouth(0.6f);
        Game.Celebration.Burst(Pan.Place, 30);
    }

    protected override async Task Thicken()
    {
        Look(View.Closer);
        Stand(pipkin: 290, guest: 690);
        await new Mixing(this, MixingTool.Spoon with { Picture = Pictures.Paddle }, Pan, 420, -200, Sauce)
            { Drive = static show => Mixing.ByItself(show), Turns = isTurning => rower.IsRowing = isTurning }.Run(words: Voices.StirIt);
        Pan.IsHot = false;                           // no water is left that could boil
    }

    protected internal override void TidyUp() => rower.Stop();
}
