namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Outside it is still night. With all that is cooked the sun climbs a little higher over the headboard, and somebody else should get up, too.</summary>
sealed class Daybreak : Thing
{
    const float Wide = 760, Low = -180, High = 110, Steps = 7;
    readonly Image dawn, day;
    readonly Thing sun;
    float part, shown;

    /// <param name="wall">With a hole where its window is.</param>
    public Daybreak(Thing wall) : base(wall, 0, 310, order: -1)
    {
        _ = new Image(this, Pictures.SkyNight, width: Wide) { IsFixed = true };
        dawn = new(this, Pictures.SkyDawn, width: Wide) { IsFixed = true, Opacity = 0 };
        day = new(this, Pictures.SkyDay, width: Wide) { IsFixed = true, Opacity = 0 };
        sun = new(this, 0, Low, order: 1);
        _ = new Onlooker(sun, Garden.Sun, 0, 0, 210, Effects.Yawn);
    }

    /// <summary>Later!</summary>
    public void GoOn() => part += 1 / Steps;

    protected override void Advance(float seconds)
    {
        shown = float.Lerp(shown, part, Ease.Follow(3 * seconds));
        (dawn.Opacity, day.Opacity) = (Math.Clamp(Steps * shown - 1, 0, 1), Math.Clamp(Steps * shown - 4, 0, 1));
        sun.Position = new(0, float.Lerp(Low, High, shown));
    }
}
