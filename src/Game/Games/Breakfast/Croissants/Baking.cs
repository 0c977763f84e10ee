/*
 * Runs the baking panel as one awaited sequence in Steps. The oven and two sheep are made first
 * and held back; StepForward then brings the oven out of its wall, and only after that are the
 * croissants given their baked look and handed to it. Bake is hooked in as what happens meanwhile,
 * and changes croissants, guest and moon over the same Machine.Seconds. At the end StepBack
 * returns the oven while the dish moves to the middle.
 */
namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>They are put to bed in the oven: tucked in, and stroked until they sleep. Inside and outside all turns golden, and two sheep fall asleep before it.</summary>
sealed class Baking(CroissantsGame game) : Panel<CroissantsGame>(game)
{
    static readonly Masonry stone = new(Pictures.StoneOven, Pictures.StoneOvenLight, Pictures.QuiltDrawnUp, Pictures.QuiltFolded) { Floor = -200 };
    /// <summary>
    /// StepForward starts from here and StepBack ends here, so both must share these values.
    /// </summary>
    static readonly (Vector2 Place, float Scale) inItsWall = (new(716, 92), 0.62f);

    const float Large = 1.28f;

    protected override async Task Steps()
    {
        Image[] sheep = [Game.Sleeper(this, -670, -330), Game.Sleeper(this, -310, -345)];
        // Holding sways its size once round Large, which StepForward has set: 1.31 at a quarter,
        // 1.25 at three quarters, and 1.28 again at the end, so nothing jumps.
        var oven = new Oven(this, 475, 20, look: stone)
        {
            Meanwhile = Bake,
            Starts = static oven => oven.HeldFor(0.7f, filling: part => oven.Scale = new(Large + 0.03f * MathF.Sin(part * MathF.Tau))).ShownAtOnce().OrPressed(oven.Switch),
        };
        oven.Door.Latch = leaves => leaves.RubbedOn(oven, 130).ShownAtOnce();
        ComeLater([oven, .. sheep]);
        Stand(pipkin: -700, guest: -350);
        Alongside(Game.Moon.Climb(1));
        await Fetch(-400, -300, scale: 0.9f);
        await StepForward();
        foreach (var croissant in Game.Croissants) croissant.Looks = [Sweets.CroissantBaked];
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. Game.Croissants]);
        Alongside(StepBack());
        await Dish.MoveTo(0, -290, scale: 1);
        await Next(Dish);

        async Task Bake()
        {
            Alongside(Enter(sheep));
            foreach (var croissant in Game.Croissants) RollingUp.Swell(croissant, Machine.Seconds);
            foreach (var face in Game.Croissants.SelectMany(static croissant => croissant.Children).OfType<Image>().Where(static part => part.Picture == Pictures.MoonFaceShut))
                face.FadeTo(0, Machine.Seconds);     // they are bread now
            Game.Guest.GrowTo(0.76f, Machine.Seconds);           // wool shrinks
            await Game.Moon.Bake(Machine.Seconds);
            Play(Effects.Boing);
            Game.Guest.GrowTo(1);
            Leave(sheep);                            // the plate comes back
        }

        // The bakery's own oven comes out of its wall.
        async Task StepForward()
        {
            // Read before the next line overwrites it: this is where the jump has to land.
            var place = oven.Position;
            (oven.Position, oven.Scale, oven.IsVisible) = (inItsWall.Place, new(inItsWall.Scale), true);
            Play(Effects.Knock);
            oven.ScaleTo(Large, 0.4f);
            await oven.JumpTo(place, 60, 0.4f);
            Play(Effects.DropPlate);
            oven.Squash(0.05f);
        }

        async Task StepBack()
        {
            // Not awaited, so it shrinks during the equally long move; it fades only once it has
            // arrived.
            oven.ScaleTo(inItsWall.Scale, 0.6f);
            await oven.MoveTo(inItsWall.Place, 0.6f);
            await oven.FadeTo(0, 0.3f);
        }
    }
}
