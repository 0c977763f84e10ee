namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other.</summary>
sealed class Frying : Panel
{
    const int Wanted = 3;
    readonly Thing Plate;
    readonly PancakeStack Pancakes;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item ButterPlate, Spoon, Picker;
    readonly Food Butter, Pancake;
    readonly Vessel FlourBowl;

    public Frying(PancakeGame game) : base(game)
    {
        (Plate, Pancakes) = (game.Plate, game.Pancakes);
        Stove = new(this, x: -386, y: -250);
        Pan = new(Stove, y: 1200);
        Pancake = new(Pan.Bottom, Sweets.PancakeRaw, 0, 0, 400, order: 3) { IsVisible = false };
        ButterPlate = new(this, Pantry.ButterDish, 2000, -250, 420);
        Butter = new(ButterPlate, Pantry.ButterPat, 0, 60, 150, order: 2);
        FlourBowl = new(this, Vessels.BowlTealBack, Vessels.BowlTealFront, 2000, -250, 480);
        FlourBowl.Holds(Vessels.BowlFillBatter).Stand();
        Spoon = Tool(Vessels.Ladle, 150);
        Picker = Tool(Vessels.Turner, 160);
    }

    // Tools lie on the table.
    Item Tool(Picture picture, float width) => new(this, picture, 2000, -420, width, order: 4) { Turn = 80, Foot = (0, -0.12f, 2) };

    Vector2 Blade => new(0, -0.29f * Picker.Height);

    protected override async Task Steps()
    {
        Plate.PutOn(this);
        await Stove.Switch.Pressed().Saying(Voices.TurnItOn);
        await Stove.TurnOn();
        await Pan.MoveTo(107, 40, 0.4f, ease: Ease.Bounce);
        Game.Play(Effects.DropPlate);
        await ButterPlate.SlideTo(x: 600);
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        Alongside(ButterPlate.SlideTo(x: 2000, delay: 1));
        await Pan.Melt(Butter, seconds: 5);
        Game.Celebration.Burst(Pan.Bottom.Place);
        while (Pancakes.Count < Wanted)
        {
            await FlourBowl.SlideTo(x: 560);
            await Spoon.SlideTo(x: 170);
            await Spoon.DroppedOn(FlourBowl);
            await Scoop();
            Alongside(FlourBowl.SlideTo(x: 2000));
            await Spoon.DroppedOn(Pan).Saying(Voices.PourItIn);
            await Pour();
            await Fry();
            await Plate.SlideTo(x: 510);
            await Picker.SlideTo(x: 130);
            await Picker.DroppedOn(Pan).Saying(Voices.OnThePlate);
            await Lift();
        }
        Alongside(Stove.SlideTo(x: -2000));
        await Plate.SlideTo(x: 0);
        await Next();
        Plate.PutOn(Game);
    }

    async Task Scoop()
    {
        Alongside(Spoon.TurnTo(0, 0.3f));
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 190), 0.3f);
        Game.Play(Effects.Splash);
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 130), 0.3f);
        Spoon.Picture = Vessels.LadleBatter;
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 300), 0.4f);
    }

    async Task Pour()
    {
        await Spoon.MoveToPlace(Pan.Bottom.ToScene(60, 170), 0.3f);
        await Spoon.TurnTo(50, 0.3f);
        Game.Play(Effects.PourThick);
        (Pancake.Picture, Pancake.Scale, Pancake.IsVisible) = (Sweets.PancakeRaw, new(0.1f), true);
        await Pancake.ScaleTo(1, 1);
        Spoon.Picture = Vessels.Ladle;
        await PutAway(Spoon);
    }

    async Task Fry()
    {
        await Pancake.Become(Sweets.PancakeHalf, 3);
        await Pan.Toss(Pancake, Sweets.PancakeBaked);
        Game.Pipkin.Cheer();
        await After(2);
        Game.Celebration.Burst(Pancake.Place);
    }

    async Task Lift()
    {
        await Picker.Reach(Pancake.Place, Blade, turn: -50);
        Game.Play(Effects.WhooshIn);
        Pancake.PutOn(Picker);
        await Picker.Reach(Pan.Bottom.ToScene(0, 280), Blade, turn: -50);
        await Picker.Reach(Plate.ToScene(Pancakes.Next + new Vector2(0, 90)), Blade, turn: -50, seconds: 0.5f);
        Pancake.PutOn(Pan.Bottom, 0, 0);
        Pancake.IsVisible = false;
        Pancakes.Add();
        Game.Play(Effects.DropPlate);
        Alongside(Plate.Squash(0.05f));
        await PutAway(Picker);
        if (Pancakes.Count < Wanted) await Plate.SlideTo(x: 2000);
    }

    static async Task PutAway(Item tool)
    {
        Alongside(tool.TurnTo(80));
        await tool.MoveTo(130, -420);
        tool.IsOnTop = false;
        await tool.SlideTo(x: 2000);
    }
}
