/*
 * Runs an endless round for one present: Hang paints box and balloon in one colour and starts the
 * descent, Burst sets the box free to jump to the ground, and Open pops the lid and grows a hat.
 * Come drives these steps and waits in Touched between them. WhenTouched raises a counter and
 * Touched lowers it, so a touch during an animation isn't lost but answers the next wait, until
 * Hang sets it to zero.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>A present that sinks down on a balloon. One touch, and the balloon bursts; one more, and out of the present jumps a hat for the frog.</summary>
sealed class FlyingGift : Thing
{
    const float Ceiling = 1000, Ground = -235, Wide = 165;
    static readonly Palette[] colours = [Palette.Butter, Palette.Sky, Palette.Pink, Palette.Leaf, Palette.Plum, Palette.Teal];
    readonly CakeGame game;
    readonly Vector2 place;
    readonly Image balloon, box;
    readonly Shadow shadow;
    readonly Particles scraps;
    int touches;

    public FlyingGift(CakeGame game, float x, float y) : base(game, x, Ceiling, order: 2)
    {
        (this.game, place, WhenTouched) = (game, new(x, y), () => touches++);
        balloon = new(this, Art.Garden.Balloon, width: 150);
        box = new(this, Interface.PresentFront, width: Wide);
        shadow = new(box) { Foot = (0, -0.5f * Wide, Wide) };
        scraps = new(this, Sprays.Confetti with { Rate = 0, Speed = (200, 700), Direction = 90, Spread = 180, Life = (0.5f, 1), Area = new(40, 40) });
    }

    /// <summary>One after the other, as long as the child likes.</summary>
    public async Task Come()
    {
        // Starts at any colour, then goes round in order: from 4 come Plum, Teal, Butter.
        for (var number = game.Loop.Random.Next(colours.Length); ; number++)
        {
            var colour = colours[number % colours.Length];
            Hang(colour);
            await Touched();
            Burst();
            // A place in the scene, made local only after Burst has stopped the gift. With place.X
            // at 800, 920 is cut to 830.
            await box.JumpTo(ToLocal(new(MathF.Min(place.X + 120, 830), Ground)), 60, 0.45f);
            shadow.Casts = true;
            game.Play(Effects.DropSoft);
            box.Squash(0.2f);
            await Touched();
            await Open(colour);
        }
    }

    void Hang(Palette colour)
    {
        balloon.Picture = Art.Garden.Balloon.Recoloured(Palette.Red, colour);
        box.Picture = Painted(colour, Interface.PresentBack, Interface.PresentFront, Interface.PresentLid);
        (box.Position, box.Scale, touches, balloon.IsVisible) = (new(0, -0.5f * balloon.Height - 0.3f * Wide), Vector2.One, 0, true);
        Position = place with { Y = Ceiling };
        shadow.Casts = false;
        MoveTo(place, 1.6f);
    }

    static Collage Painted(Palette colour, params Drawing[] parts) => new("present", [.. parts.Select(part => part.Recoloured(Palette.Teal, colour))]);

    async Task Touched()
    {
        await Until(() => touches > 0);
        touches--;
    }

    void Burst()
    {
        // Hang doesn't await the descent, so a touch may come halfway; moving to where it already
        // is ends it there.
        MoveTo(Position, 0);
        game.Play(Effects.Pop);
        scraps.Burst(20);
        balloon.IsVisible = false;
    }

    async Task Open(Palette colour)
    {
        game.Play(Effects.Present);
        new Image(box, Interface.PresentLid.Recoloured(Palette.Teal, colour), width: Wide).PopOff();
        box.Picture = Painted(colour, Interface.PresentBack, Interface.PresentFront);
        Alongside(game.Hats.Grow(box.Place, colour));
        await After(0.5f);
        await box.ScaleTo(0, 0.25f);
    }

    /// <summary>
    /// Sways 4 degrees either way, with place.X as phase so that gifts at different places don't
    /// sway alike.
    /// </summary>
    protected override void Advance(float seconds) => Turn = balloon.IsVisible ? 4 * MathF.Sin(2 * Scene.Clock.Now + place.X) : 0;
}
