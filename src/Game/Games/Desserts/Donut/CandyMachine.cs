/*
 * Shows a machine with a knob, whose kind decides both its picture and the candies it gives.
 * GoRound only turns the knob; Rain makes the candies, as children of the layer it is given, so
 * they stay with that and not with the machine. Each falls on its own while the next is already on
 * its way.
 */
namespace Pipkin.Games.Desserts.Donut;

/// <summary>One turn of its knob, and candies roll out.</summary>
sealed class CandyMachine : Thing
{
    const float Wide = 180;
    readonly Image body;

    public CandyMachine(Thing parent, float x, float y) : base(parent, x, y, order: 6)
    {
        body = new(this, Kinds[0].Look, width: Wide);
        Knob = new(this, Appliances.CandyMachineKnob, 0, -0.235f * body.Height, 0.27f * Wide, order: 1);
    }

    /// <summary>What it looks like, and what is in it.</summary>
    public static (Picture Look, Picture[] Candies)[] Kinds { get; } =
    [
        (Appliances.CandyMachine, [Sweets.CandyButtonRed, Sweets.CandyButtonYellow, Sweets.CandyButtonGreen, Sweets.CandyButtonPurple]),
        (Appliances.CandyMachine.Recoloured(Palette.Red, Palette.Teal), [Sweets.CandyStarYellow, Sweets.CandyStarRed, Sweets.CandyStarPurple, Sweets.CandyStarGreen]),
        (Appliances.CandyMachine.Recoloured(Palette.Red, Palette.Plum), [Sweets.CandyHeartRed, Sweets.CandyHeartPurple, Sweets.CandyHeartYellow, Sweets.CandyHeartGreen]),
        (Appliances.CandyMachine.Recoloured(Palette.Red, Palette.Butter), [Sweets.CandyGumdropGreen, Sweets.CandyGumdropYellow, Sweets.CandyGumdropRed, Sweets.CandyGumdropPurple]),
    ];

    public (Picture Look, Picture[] Candies) Kind
    {
        get;
        // The first kind is set without coming through here, which is why the constructor draws
        // Kinds[0] itself.
        set => (field, body.Picture) = (value, value.Look);
    } = Kinds[0];

    public Image Knob { get; }
    public override Vector2 Extent => body.Extent;

    /// <summary>Its knob goes round once.</summary>
    public async Task GoRound()
    {
        Scene.Speaker.Play(Effects.Lever);
        Alongside(body.Shake(8, 0.6f));
        await Knob.TurnTo(-360, 0.6f, ease: Ease.InOut);
        // A full turn looks like none, and from 0 the next call has 360 degrees to go again.
        Knob.Turn = 0;
    }

    /// <summary>They drop onto the donut: between the roses of cream, and one on each.</summary>
    public async Task Rain(Ring donut, Thing layer)
    {
        var mouth = layer.ToLocal(ToScene(0, -0.42f * body.Height));
        foreach (var (i, place) in donut.Round(Ring.Roses, shift: 0).Concat(donut.Round(Ring.Roses, shift: 0.5f)).Index())
        {
            // The count runs on through both rounds, so the pictures take turns: with four of
            // them, i = 5 gets 5 % 4 = 1, the second.
            var candy = new Image(layer, Kind.Candies[i % Kind.Candies.Length], mouth.X, mouth.Y, 38, Ring.Candy);
            Alongside(Fall(candy, place));
            await After(0.08f);
        }
        // The single falls are not awaited. The last one began 0.08 seconds ago and lands after
        // 0.5, so this pause outlasts its jump.
        await After(0.5f);
    }

    async Task Fall(Image candy, Vector2 place)
    {
        Alongside(candy.TurnTo(Scene.Loop.Random.Next(-300, 300), 0.5f));
        await candy.JumpTo(place, 30, 0.5f);
        Scene.Speaker.Play(Effects.DropSoft, speed: 0.9f + 0.4f * Scene.Loop.Random.NextSingle());
        await candy.Squash(0.3f);
    }
}
