namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Outside it is still night. With all that is cooked the sun climbs a little higher over the headboard, and somebody else should get up, too.</summary>
sealed class Daybreak : Thing
{
    const float Wide = 760, Low = -180, High = 110;
    const int Steps = 7;
    readonly Image dawn, day;
    readonly Thing sun;
    int step;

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
    public void GoOn()
    {
        const float seconds = 1;
        step++;
        sun.MoveTo(0, float.Lerp(Low, High, step / (float)Steps), seconds);
        if (step == 2) dawn.FadeTo(1, seconds);
        if (step == 5) day.FadeTo(1, seconds);
    }
}
