namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other.</summary>
sealed class Frying : Panel
{
    const int Wanted = 3;
    readonly Thing Plate;
    readonly PancakeStack Pancakes;
    readonly Stove Stove;
    readonly Vessel Pan;
    readonly Item ButterPlate, Spoon, Picker;
    readonly Image Butter;
    readonly Vessel FlourBowl;
    readonly Content MoltenButter;
    readonly Image PlacedFlour, Pancake1, Pancake2, Lifted;
    readonly Particles Smoke, Bubbles;
    readonly Noise Sizzle;

    public Frying(PancakeGame game) : base(game)
    {
        (Plate, Pancakes) = (game.Plate, game.Pancakes);
        Stove = new(this, x: -386, y: -250);
        Pan = new FryingPan(Stove, y: 1200);
        MoltenButter = Pan.Holds(Vessels.FryingPanFillButterMelted);
        PlacedFlour = Fried(Sweets.PancakeRaw);
        Pancake1 = Fried(Sweets.PancakeHalf);
        Pancake2 = Fried(Sweets.PancakeBaked);
        Smoke = new(Stove.Top, Sprays.Steam, y: 160, order: 5);
        Bubbles = new(Pan.Inside, new Spray(Interface.Bubble) { Width = (6, 26), Life = (0.4f, 0.8f), Speed = (5, 20), Gravity = 0, Area = new(150, 40), Rate = 14 }, -107, 50, order: 5);
        Sizzle = new(Pan, Loops.Sizzle);
        ButterPlate = new(this, Pantry.ButterDish, 2000, -250, 420);
        Butter = new(ButterPlate, Pantry.ButterPat, 0, 60, 150, order: 2);
        FlourBowl = new(this, Vessels.BowlTealBack, Vessels.BowlTealFront, 2000, -250, 480);
        FlourBowl.Holds(Vessels.BowlFillBatter).Stand();
        Spoon = new(this, Vessels.Ladle, 300, 1000, 170, order: 4);
        Picker = new(this, Vessels.Turner, 330, 1000, 170, order: 4);
        Lifted = new(Picker, Sweets.PancakeBaked, 0, -170, 400, order: -1) { IsVisible = false };
    }

    Image Fried(Picture picture) => new(Pan.Inside, picture, -107, 42, 400, order: 2) { Opacity = 0, LetsPressesThrough = true };

    protected override async Task Steps()
    {
        Plate.PutOn(this);
        await Stove.Switch.Pressed();
        await Stove.TurnOn();
        await Pan.MoveTo(107, 40, 0.4f, ease: Ease.Bounce);
        Game.Play(Effects.DropPlate);
        await ButterPlate.SlideTo(x: 600);
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        await MeltButter();
        while (Pancakes.Count < Wanted)
        {
            await FlourBowl.SlideTo(x: 560);
            await Spoon.MoveTo(840, -150, 0.6f, ease: Ease.Bounce);
            await Spoon.DroppedOn(FlourBowl);
            await Scoop();
            Alongside(FlourBowl.SlideTo(x: 2000));
            await Spoon.DroppedOn(Pan).Saying(Voices.PourItIn);
            await Pour();
            await Fry();
            await Plate.SlideTo(x: 510);
            await Picker.MoveTo(840, 60, 0.6f, ease: Ease.Bounce);
            await Picker.DroppedOn(Pan);
            await Lift();
        }
        Sizzle.IsOn = false;
        Alongside(Stove.SlideTo(x: -2000));
        await Plate.SlideTo(x: 0);
        await Next();
        Plate.PutOn(Game);
    }

    async Task MeltButter()
    {
        Butter.PutOn(Pan.Inside);
        await Butter.MoveTo(-107, 60, 0.3f);
        Game.Play(Effects.ButterPlop);
        Alongside(ButterPlate.SlideTo(x: 2000, delay: 1));
        (Sizzle.IsOn, Bubbles.Flows, Smoke.Flows) = (true, true, true);
        Alongside(Butter.ScaleTo(0.5f, 3));
        Alongside(Butter.FadeTo(0, 1, delay: 3));
        await MoltenButter.Rise(4);
        Bubbles.Flows = false;
        Game.Celebration.Burst(Pan.Place);
    }

    async Task Scoop()
    {
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 190), 0.3f);
        Game.Play(Effects.Splash);
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 130), 0.3f);
        Spoon.Picture = Vessels.LadleBatter;
        await Spoon.MoveToPlace(FlourBowl.ToScene(0, 300), 0.4f);
    }

    async Task Pour()
    {
        await Spoon.MoveToPlace(Pan.ToScene(-60, 210), 0.3f);
        await Spoon.TurnTo(50, 0.3f);
        Game.Play(Effects.PourThick);
        PlacedFlour.Scale = new(0.1f);
        PlacedFlour.Opacity = 1;
        await PlacedFlour.ScaleTo(1, 1);
        Spoon.Picture = Vessels.Ladle;
        Alongside(Spoon.TurnTo(0, 0.3f));
        await Spoon.MoveTo(840, 1000);
        Spoon.IsOnTop = false;
    }

    async Task Fry()
    {
        (Bubbles.Flows, Smoke.Flows) = (true, true);
        Alongside(PlacedFlour.FadeTo(0, 3, ease: Ease.Linear));
        await Pancake1.FadeTo(1, 3, ease: Ease.Linear);
        Alongside(Pancake2.FadeTo(1, 4, ease: Ease.Linear));
        await Pancake1.FadeTo(0, 4, ease: Ease.In);
        (Bubbles.Flows, Smoke.Flows) = (false, false);
        Game.Celebration.Burst(Pan.Place);
    }

    async Task Lift()
    {
        await Picker.MoveToPlace(Pan.ToScene(-107, 230), 0.3f);
        Game.Play(Effects.WhooshIn);
        (Pancake2.Opacity, Lifted.IsVisible) = (0, true);
        await Picker.MoveToPlace(Pan.ToScene(-107, 420), 0.3f);
        await Picker.MoveToPlace(Plate.ToScene(Pancakes.Next + new Vector2(0, 190)), 0.5f);
        Lifted.IsVisible = false;
        Pancakes.Add();
        Game.Play(Effects.DropPlate);
        Alongside(Plate.Squash(0.05f));
        Picker.IsOnTop = false;
        await Picker.MoveTo(840, 1000);
        if (Pancakes.Count < Wanted) await Plate.SlideTo(x: 2000);
    }
}
