namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>In the warm oven the batter rises, full of bubbles. Beside it the panda falls asleep.</summary>
sealed class Baking(PancakeMakerGame game, Vessel bowl) : Panel<PancakeMakerGame>(game)
{
    static readonly Equipment<Palette> ovens = new("PanCake", "Oven", Oven.Look, Palette.Coral, Palette.Plum, Palette.Leaf) { Presents = 1 };

    /// <summary>He has pushed them up, even if the child didn't wait for that.</summary>
    protected internal override void TidyUp() => Game.Patches.Slipped = 0;

    protected override async Task Steps()
    {
        var risen = bowl.Fill(PancakeMaker.Pictures.RisenBatter);
        bowl.IsVisible = false;
        bowl.PutOn(this, -480, -290);
        bowl.Scale = new(0.75f);
        Stand(pipkin: -770);
        var oven = new Oven(this, 480, -80) { IsVisible = false, Meanwhile = Doze };
        Stand(guest: 5);
        await bowl.Enter();
        Alongside((await ovens.TryOn(oven, Sail.Of(3, x: -360), colour => oven.Colour = colour)).EndsOnce(() => oven.Door.IsOpen));
        await oven.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        oven.Leave();
        Cheer(bowl);
        await Next();

        async Task Doze()
        {
            risen.Stand(0.01f);
            Game.Guest.Sleep();
            Play(Effects.Snore);
            await risen.FadeTo(1, Machine.Seconds);
            await Game.Patches.Jolt();               // ding!
        }
    }
}
