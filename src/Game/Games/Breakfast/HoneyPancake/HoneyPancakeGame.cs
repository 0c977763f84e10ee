namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Bees bring the toppings, and honey holds on to all of them.</summary>
public sealed class HoneyPancakeGame(App app) : Game(app, Backgrounds.PicnicMeadow, Faces.Panda, Vessels.PlateBlue, 720)
{
    public override string EventName => "Honey Pancake";
    protected override Tasting Taste(Thing treat) => PancakeDecoration.Taste(treat);
    protected override Panel[] LayTables() => [new Feasting(this)];

    protected override Task Finale() => new StickyPaw(this).Taste();

    /// <summary>Down on a golden thread, which has to let go: twang!</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        var thread = new Rope(this, Palette.Honey, 14) { Top = piece.Place.Y, Glide = 0 };
        thread.Hold(piece);
        await piece.MoveTo(place, seconds, ease: Ease.Back);
        Play(Effects.Twang, speed: 1.2f);
        Alongside(thread.LetGo());
    }

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Hum, 0.5f, speed: 1.6f);
        return mouthful.RideTo(friend, Pictures.Bee, 105, above: 75);
    }

    /// <summary>A bee licks the plate clean, is as round as a ball, and too heavy to take off. She has left everybody a second helping.</summary>
    protected internal override async Task LastBite()
    {
        var bee = new Item(this, Pictures.RoundBee, 1100, 330, 330, Layers.Controls) { Scale = new(0.4f), HasShadow = false };
        Play(Effects.Hum, speed: 1.5f);
        await bee.MoveTo(230, -120, 0.5f);
        for (var lick = 1; lick <= 3; lick++)
        {
            Play(Effects.Slurp, speed: 1.5f - 0.2f * lick);
            bee.ScaleTo(0.4f + 0.2f * lick, 0.3f, ease: Ease.Back);
            await bee.SlideTo(230 - 90 * lick, 0.35f);
        }
        Play(Effects.Hum, speed: 0.6f);
        await bee.JumpTo(new(-775, -350), 90, 0.7f);                   // she can't fly any more
        Play(Effects.DropSoft);
        bee.HasShadow = true;
        Alongside(new Image(Dish, Feasting.SecondHelping, 0, 135, 540, order: 3) { IsVisible = false }.PopUp());
        await bee.Squash(0.25f);
    }
}
