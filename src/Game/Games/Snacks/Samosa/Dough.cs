namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Water, flour, oil and salt are planes. Thrown into the air they loop the loop, and land in the bowl: whoever is quick has them in formation.</summary>
sealed class Dough(SamosaGame game) : Panel<SamosaGame>(game)
{
    // Each flies beside the one before, from the cloud to above the bowl.
    static readonly Vector2[][] loops =
    [
        [new(-130, 400), new(20, 250), new(-130, 100), new(-330, 110), new(-540, 160)], [new(-470, 110), new(-620, 240), new(-470, 390), new(-340, 250), new(-540, 160)],
    ];

    protected override async Task Steps()
    {
        var flights = 0;
        var cloud = new Image(this, Garden.Cloud, -310, 300, 300, order: -1);
        var bowl = new Vessel(this, SamosaGame.Runway, -610, -230, 540);
        Portion[] planes = [Plane(Ingredient.Water, -130, Palette.Sky), Plane(Ingredient.Flour, 170, Palette.Red), Plane(Ingredient.Oil, 450, Palette.Butter),
            Plane(Ingredient.Salt, 700, Palette.Pink)];
        var mixing = new Mixing(this, MixingTool.HandMixer, bowl, 130, -285, bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff };
        ComeLater([bowl, .. planes]);
        Stand(pipkin: 230);
        Game.Guest.Position = new(680, Game.Guest.Position.Y);       // with room for both spoons
        Alongside(Game.Guest.Enter());
        await Enter([bowl, .. planes]);
        await Each(planes, left => Thrown(left).Saying(left[0].Kind.Name), Deliver);
        Cheer(bowl);
        await mixing.Tool.Enter();
        await Any(OneOf([mixing.Tool]).DroppedOn(bowl), Thrown([mixing.Tool]).TakesBack()).Saying(Voices.MixIt);
        await Fly(mixing.Tool);
        await mixing.Mix();
        mixing.Tool.Leave();
        await Next();

        Portion Plane(Ingredient kind, float x, Palette colour)
        {
            var plane = Portion.Standing(this, kind, bowl, x, -390, 0.75f * kind.Width);
            _ = new Wings(plane, colour);
            return plane;
        }

        // Up to the cloud, or let go anywhere.
        Invitation<T> Thrown<T>(IEnumerable<T> planes) where T : Item => Any(OneOf(planes).DroppedOn(cloud), OneOf(planes).PulledOut());

        async Task Deliver(Portion plane)
        {
            var wings = plane.Children.OfType<Wings>().Single();
            wings.Smoke = true;
            plane.ScaleTo(0.75f, 0.4f);              // so far up it is small
            await Fly(plane);
            wings.Smoke = false;
            await plane.Give();
        }

        async Task Fly(Item plane)
        {
            Game.WaveIn(2);
            Play(Effects.Whee);
            plane.IsOnTop = true;
            plane.TurnTo(-365, 1.5f, ease: Ease.InOut);
            await plane.MoveAlong(loops[flights++ % loops.Length], 1.7f);
        }
    }
}
