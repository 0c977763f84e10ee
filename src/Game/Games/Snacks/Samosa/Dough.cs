namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Water, flour, oil and salt are planes. Thrown into the air they loop the loop into a cloud, who lets them rain into a large one: its propeller mixes them.</summary>
sealed class Dough(SamosaGame game) : Panel<SamosaGame>(game)
{
    // Each flies beside the one before, never past a face, into the cloud.
    static readonly Vector2[][] loops =
    [
        [new(-140, 60), new(-70, 260), new(-230, 400), new(-390, 260), new(-500, 270)], [new(-470, 110), new(-620, 240), new(-470, 390), new(-340, 250), new(-500, 270)],
    ];

    static readonly MixingTool propeller = new(Pictures.Propeller, 400, Loops.MixerMotor, Pictures.PropellerTurned) { Lies = 0, IsSolid = true };
    static readonly Picture[] rain = [Interface.WaterDrop, Pantry.FlourPuff, Interface.OilDrop, Pantry.SaltGrains];
    const float Foot = -436, Light = 0.76f;          // where its wheels stand, and how large it is when nothing is in it
    Vessel? driven;                                  // in its plane
    float way;                                       // that it has come

    protected override async Task Steps()
    {
        var flights = 0;
        var bowl = new Vessel(this, SamosaGame.Runway, -560, -118, 400);
        var cloud = new RainCloud(this, -500, 285);
        _ = new Image(bowl, Pictures.Plane, 112, -58, 930, order: 9) { WhenTouched = () => bowl.Hop(60, 0.4f) };
        Portion[] planes = [Plane(Ingredient.Water, 70, -405, Palette.Sky), Plane(Ingredient.Flour, 300, -372, Palette.Red), Plane(Ingredient.Oil, 560, -405, Palette.Butter),
            Plane(Ingredient.Salt, 800, -380, Palette.Pink)];
        var mixing = new Mixing(this, propeller, bowl, 380, -320, bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough))
        {
            Splash = Pantry.FlourPuff, Drive = DriveAbout,
        };
        ComeLater([bowl, .. planes]);
        (bowl.Scale, bowl.Position) = (new(Light), new(-560, At(Light)));
        Stand(pipkin: 230);
        Game.Guest.Position = new(680, Game.Guest.Position.Y);       // with room for both spoons
        Alongside(Game.Guest.Enter());
        await Enter([bowl, .. planes]);
        await Each(planes, left => Any(OneOf(left).DroppedOn(cloud), OneOf(left).PulledOut()).Saying(left[0].Kind.Name), Deliver);      // up there, or anywhere
        Cheer(bowl);
        await mixing.Run();
        Play(Effects.Whee);                          // whoever can drive like that can fly, too
        bowl.TurnTo(360, 0.9f, ease: Ease.InOut);
        bowl.Hop(260, 0.9f);
        Game.Frighten();
        await Next();

        // Its propeller turns meanwhile.
        async Task DriveAbout(Action<float> mix)
        {
            driven = bowl;
            await bowl.RubbedOn(bowl, 1600, mix).Saying(Voices.MixIt).ShownAtOnce();
            driven = null;
        }

        Portion Plane(Ingredient kind, float x, float y, Palette colour)
        {
            var plane = Portion.Standing(this, kind, bowl, x, y, 0.95f * kind.Width);
            _ = new Wings(plane, colour);
            return plane;
        }

        async Task Deliver(Portion plane)
        {
            var wings = plane.Children.OfType<Wings>().Single();
            wings.Smoke = true;
            plane.ScaleTo(0.5f, 0.4f);               // so far up it is small
            var loop = loops[flights++ % loops.Length];
            var size = float.Lerp(Light, 1, flights / (float)planes.Length);
            bowl.ScaleTo(size, 0.4f, ease: Ease.Back);       // it makes room
            bowl.MoveTo(-560, At(size), 0.4f, ease: Ease.Back);
            Game.WaveIn(2);
            Play(Effects.Whee);
            plane.IsOnTop = true;
            plane.TurnTo(-365, 1.5f, ease: Ease.InOut);
            await plane.MoveAlong(loop, 1.7f);
            wings.Smoke = false;
            await cloud.Swallow(plane, rain[Array.IndexOf(planes, plane)]);
            bowl.Wobble(2);
        }
    }

    static float At(float size) => Foot + 318 * size;

    /// <summary>The plane rolls wherever the finger goes.</summary>
    protected override void Advance(float seconds)
    {
        if (driven is null || !Game.Loop.Pointer.IsDown) return;
        var step = Ease.Follow(9 * seconds) * (Math.Clamp(Game.Loop.Pointer.Place.X, -560, 330) - driven.Position.X);
        way += MathF.Abs(step);
        driven.Position += new Vector2(step, 0);
        driven.Turn = 2 * MathF.Sin(0.05f * way);    // a bumpy runway
    }
}
