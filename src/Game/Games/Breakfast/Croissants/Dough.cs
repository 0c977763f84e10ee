namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>At each swing of the cradle somebody yawns, jumps over the rolling pin like a sheep, and lies down. Who counts them nods off, and rocked on, they become dough.</summary>
sealed class Dough : Panel
{
    static readonly Ingredient butter = Ingredient.Butter with { Packet = Pantry.ButterPat, Width = 200 };
    static readonly (float X, float Y)[] pillows = [(-128, 105), (-10, 125), (78, 118), (165, 75)];
    readonly Character Piglet;
    readonly Moon Moon;
    readonly Cradle Cradle;
    readonly Item Fence;
    readonly Portion[] Sheep;
    readonly Content[] Looks;
    readonly Image Cap;
    readonly Counting counting;

    public Dough(CroissantsGame game) : base(game)
    {
        (Piglet, Moon) = (game.Guest, game.Moon);
        Cradle = new(this, -270, -210);
        Fence = new(this, Vessels.RollingPin, 130, -250, 360) { Lies = 64 };
        Sheep = [Tired(Ingredient.Flour, 360, 250, Palette.Sky), Tired(Ingredient.Salt, 545, 130, Palette.Plum), Tired(Ingredient.Pepper, 690, 130, Palette.Leaf), Tired(butter, 845, 130, Palette.Pink)];
        Looks = [Cradle.Holds(Vessels.BowlFillDoughLumps), Cradle.Holds(Vessels.BowlFillDough)];
        Cap = new(Cradle.Inside, Pictures.Nightcap, 40, 165, 260, order: 950);
        counting = new(game);
        ComeLater([Fence, Cap, .. Sheep]);
    }

    /// <summary>In a nightcap.</summary>
    Portion Tired(Ingredient kind, float x, float cap, Palette colour)
    {
        var sheep = Portion.Standing(this, kind, Cradle, x, -420);
        _ = new Image(sheep, Pictures.Nightcap.Recoloured(Palette.Sky, colour), 0, 0.9f * sheep.Extent.Y, cap) { LetsPressesThrough = true };
        return sheep;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -690);
        Alongside(Piglet.Enter());
        Cradle.Push();
        await Enter([Fence, .. Sheep]);
        using (Cradle.StaysInReach(Voices.PutItIn)) await CountSheep();
        foreach (var sheep in Sheep) Alongside(CreepUnderBlanket(sheep));
        using (Cradle.StaysInReach(Voices.MixIt)) await Cradle.Goes(240, part => Cradle.Mix(part, Looks, with: Cradle));
        Alongside(Piglet.TurnTo(0));
        Piglet.Cheer();
        Cheer(Cradle);
        await Cap.PopUp();
        await Moon.Climb(1);
        await Next();
    }

    async Task CountSheep()
    {
        var (awake, asleep) = (Sheep.ToList(), 0);
        using (Allow(OneOf(awake).DroppedOn(Cradle).TakesBack(), Go))
            while (awake.Count > 0)
            {
                await Cradle.Swings();
                if (awake.Count > 0) Go(awake[0]);
                await After(0.5f);
            }
        await Until(() => asleep == Sheep.Length);

        void Go(Portion sheep)
        {
            awake.Remove(sheep);
            Alongside(GoToBed(sheep));
        }

        async Task GoToBed(Portion sheep)
        {
            await LieDown(sheep);
            Alongside(Moon.Climb(0.15f * ++asleep));
            if (asleep < Sheep.Length) Alongside(counting.Count());
            else NodOff();
        }
    }

    async Task LieDown(Portion sheep)
    {
        var pillow = pillows[Array.IndexOf(Sheep, sheep)];
        sheep.NameAloud();
        sheep.PutOn(Cradle.Inside);
        sheep.Order = 900;
        Alongside(sheep.ScaleTo(0.62f, 0.7f));
        await sheep.JumpTo(new(pillow.X, pillow.Y), 330, 0.7f);
        Game.Play(Effects.Yawn);
        Alongside(Cradle.Squash(0.05f));
        Alongside(sheep.Placed.Rise(0.4f));
    }

    static async Task CreepUnderBlanket(Portion sheep)
    {
        Alongside(sheep.ScaleTo(0.4f, 1));
        await sheep.MoveTo(sheep.Position.X, -90, 1);
        sheep.IsVisible = false;
    }

    void NodOff()
    {
        Alongside(Piglet.Left.DrawBack());
        Alongside(Piglet.Right.DrawBack());
        Alongside(Piglet.TurnTo(-17, 0.8f));
        Piglet.Sleep();
        Game.Play(Effects.Snore);
    }
}
