namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other.</summary>
sealed class Frying : Panel
{
    const int Wanted = 3;
    readonly Thing Plate;
    readonly PancakeStack Pancakes;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item ButterPlate;
    readonly Food Butter, Pancake;
    readonly Vessel FlourBowl;
    readonly Content Batter;
    readonly ProgressBar Bar;
    readonly Image Rail;
    readonly Tool Spoon, Picker;

    public Frying(PancakeGame game) : base(game)
    {
        (Plate, Pancakes) = (game.Plate, game.Pancakes);
        Rail = new(this, Pictures.Rail, 730, 455, 420);
        Spoon = new(this, Vessels.Ladle, Rail.ToScene(-77, -12), width: 125);
        Picker = new(this, Vessels.Turner, Rail.ToScene(78, -12), width: 130);
        Stove = new(this, x: -386, y: -250);
        Pan = new(Stove, y: 1200);
        Pancake = new(Pan.Bottom, Sweets.PancakeRaw, 0, 0, 400, order: 3) { IsVisible = false };
        ButterPlate = new(this, Pantry.ButterDish, 2000, -250, 420);
        Butter = new(ButterPlate, Pantry.ButterPat, 0, 60, 150, order: 2);
        FlourBowl = new(this, Vessels.BowlTealBack, Vessels.BowlTealFront, 2000, -270, 360);
        Batter = FlourBowl.Holds(Vessels.BowlFillBatter);
        Batter.Stand();
        Bar = new(this, -386, 400);
    }

    protected override async Task Steps()
    {
        Plate.PutOn(this);
        Alongside(Game.Pipkin.SlideTo(x: 80));
        await Stove.Switch.Pressed().Saying(Voices.TurnItOn);
        await Stove.TurnOn();
        await Pan.MoveTo(107, 40, 0.4f, ease: Ease.Bounce);
        Game.Play(Effects.DropPlate);
        await ButterPlate.SlideTo(x: 600);
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        Alongside(ButterPlate.SlideTo(x: 2000, delay: 1));
        await Pan.Melt(Butter, seconds: 5);
        Game.Celebration.Burst(Pan.Bottom.Place);
        await FlourBowl.SlideTo(x: 200);
        while (Pancakes.Count < Wanted)
        {
            await Spoon.DroppedOn(FlourBowl);
            await Scoop();
            await Spoon.DroppedOn(Pan).Saying(Voices.PourItIn);
            await Pour();
            await Fry();
            await Plate.SlideTo(x: 640);
            await Picker.DroppedOn(Pan).Saying(Voices.OnThePlate);
            await Lift();
        }
        Alongside(Stove.SlideTo(x: -2000));
        Alongside(FlourBowl.SlideTo(x: -2000, 0.8f));
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Plate.ScaleTo(1));
        await Plate.SlideTo(x: 0);
        await Next();
        Plate.PutOn(Game);
    }

    async Task Scoop()
    {
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 160), 0.3f);
        Game.Play(Effects.Splash);
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 100), 0.3f);
        Spoon.Picture = Vessels.LadleBatter;
        Alongside(Batter.ScaleTo(Batter.Scale.X - 0.035f));
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 270), 0.4f);
    }

    async Task Pour()
    {
        await Spoon.MoveToPlace(Pan.Bottom.ToScene(60, 150), 0.3f);
        await Spoon.TurnTo(50, 0.3f);
        Game.Play(Effects.PourThick);
        (Pancake.Picture, Pancake.Scale, Pancake.IsVisible) = (Sweets.PancakeRaw, new(0.1f), true);
        await Pancake.ScaleTo(1, 1);
        Spoon.Picture = Vessels.Ladle;
        Alongside(Spoon.HangUp());
    }

    async Task Fry()
    {
        Alongside(Bar.Run(seconds: 5.6f));
        await using (Allow(Pan.Pressed().Saying(Voices.CookIt), Pan.Jiggle))
            await Pancake.Become(Sweets.PancakeHalf, 3);
        await Pan.Toss(Pancake, Sweets.PancakeBaked);
        Game.Pipkin.Cheer();
        await After(2);
        Game.Celebration.Burst(Pancake.Place);
    }

    async Task Lift()
    {
        var blade = new Vector2(0, -0.29f * Picker.Height);
        await Picker.Reach(Pancake.Place, blade, turn: -50);
        Game.Play(Effects.WhooshIn);
        Pancake.PutOn(Picker);
        await Picker.Reach(Pan.Bottom.ToScene(0, 280), blade, turn: -50);
        await Picker.Reach(Plate.ToScene(Pancakes.Next + new Vector2(0, 90)), blade, turn: -50, seconds: 0.5f);
        Pancake.PutOn(Pan.Bottom, 0, 0);
        (Pancake.IsVisible, Pancake.Turn) = (false, 0);
        Pancakes.Add();
        Game.Play(Effects.DropPlate);
        Alongside(Plate.Squash(0.05f));
        await Picker.HangUp();
    }
}

/// <summary>Hangs on its hook until it is needed.</summary>
sealed class Tool : Image
{
    readonly Vector2 hook;

    public Tool(Thing parent, Picture picture, Vector2 hook, float width) : base(parent, picture, width: width, order: 4) =>
        Position = this.hook = hook - new Vector2(0, 0.46f * Height);

    public async Task HangUp()
    {
        Alongside(TurnTo(0));
        await MoveTo(hook);
        IsOnTop = false;
        await Wobble();
    }
}
