namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// The moon has come down, hungry, and lifts its hat. What hangs on a balloon is pulled down, shoots up and falls into it: clack, and what a face it pulls!
/// Both friends look out of its hat, and with every hiccup the cow jumps over the moon. The last things float there, and burst under the finger. Then the hat is a roundabout,
/// and turns whatever stirs below.
/// </summary>
sealed class Climbing(CheesePancakeGame game) : Panel<CheesePancakeGame>(game)
{
    const float Ground = -340, Step = 30;                         // of the valley, before they climb, and how much lower it is each time
    const float Lean = 0.9f, Fat = 1.15f;                         // how wide it is before and after all that
    const float Aside = 655;                                      // left and right of the moon by turns
    static readonly Vector2 middle = new(0, -250);
    static readonly MixingTool[] mixersAloft =
        [new(Pictures.StarWhisk, 190, Loops.Whisk), new(Pictures.Propeller, 200, Loops.MixerMotor, Pictures.PropellerSpin), new(Pictures.MoonSpoon, 200, Loops.Stir)];
    static readonly Picture[] grimaces = [Pictures.FaceFull, Pictures.FaceDizzy, Pictures.FaceHiccup, Pictures.FaceSour, Pictures.FaceTongue, Pictures.FaceHiccup,
        Pictures.FaceFull, Pictures.FaceSour, Pictures.FaceHiccup];
    // What each of them does to it, and the last one most of all.
    static readonly Action<Thing>[] thrills = [static moon => moon.Squash(0.08f), static moon => moon.Wobble(7), static moon => moon.Punch(0.12f, 0.6f),
        static moon => moon.Hop(60), static moon => moon.Squash(0.14f, 0.5f), static moon => moon.Grow(0.1f, 0.7f), static moon => moon.Dodge(120, 0.9f),
        static moon => moon.Wobble(16, 0.9f), static moon => moon.Hop(130, 0.9f)];
    int eaten;

    protected internal override View View => CheesePancakeGame.Beside;

    /// <summary>Three balloons beside the moon, and something to stir with on each.</summary>
    static TrayLook Beside()
    {
        Vector2[] places = [new(-125, 40), new(125, 40), new(0, -330)];
        var picture = new Collage("mixers on balloons", new(520, 960), [.. places.Select(static place => (Garden.Balloon, place.X, place.Y + 190, 190f))]);
        return new(picture, picture.Size.X, new(690, 70), new(690, 1100), Size: 190, places) { Hook = 190 };
    }

    protected override async Task Steps()
    {
        var moon = new Vessel(this, CheesePancakeGame.Hollow, middle.X, middle.Y, 800, order: 2) { HasShadow = false, IsLoose = false, Scale = new(Lean, 1) };
        var face = new Grimace(moon);
        var hat = new Hat(this, Game.Pipkin, Game.Guest);
        var dusk = Passing(new Image(Game, Pictures.Dusk, width: 1920, order: Layers.Backdrop) { IsFixed = true });
        var valley = Passing(Game.LayValley(Ground));
        Portion[] things = [.. new[] { Ingredient.Flour, Ingredient.LittleWater, Ingredient.BakingPowder, Ingredient.Egg, Ingredient.Egg }
            .Select((kind, i) => Hang(kind, i % 2 == 0 ? -Aside : Aside, foot: -190, size: 1.4f))];
        Portion[] row = [.. new[] { Ingredient.Cream, Ingredient.Oil, Ingredient.Salt, Ingredient.Herbs }
            .Select((kind, i) => Hang(kind, (i < 2 ? -1 : 1) * (i is 0 or 3 ? 810 : 560), foot: i is 0 or 3 ? -440 : -60, size: 1.3f))];
        Content[] looks = [moon.Fill(Vessels.BowlFillHalfMixed), moon.Fill(Vessels.BowlFillBatter)];
        new Thing(looks[1], 0, 95, order: 1) { Scale = new(2, 1.3f) }.AddHerbs();
        var mixers = new MixerGrid(this, Game, mixersAloft, Beside()) { Drive = Turn };
        ComeLater([.. things, .. row]);
        Game.GoOut();
        Alongside(things[0].DropIn());
        Play(Effects.Boing);
        await moon.Squash(0.12f, 0.4f);
        await Each(things, left => Pulled(OneOf([left[0]])).Saying(left.Count == things.Length ? Voices.PullIt : left[0].Kind.Name), Shoot);
        foreach (var thing in row) Alongside(thing.DropIn());
        await Each(row, left => OneOf(left).Played().Saying(left[0].Kind.Name), Feed);
        await mixers.Mix(moon, Pantry.MilkSplash, looks);
        await Next(moon);

        Invitation<Portion> Pulled(Choice<Portion> next) =>
            Any(next.Flung(new(0, -150)), Any(next.DroppedOn(moon), next.MeantBy(moon), next.Pressed()).TakesBack());

        // Each on its own balloon.
        Portion Hang(Ingredient kind, float x, float foot, float size)
        {
            var thing = Portion.Standing(this, kind, moon, x, foot, size * kind.Width);
            thing.HasShadow = false;
            _ = new Image(thing, Garden.Balloon, 0, thing.Extent.Y + 45 * size, 160 * size, order: -1);
            return thing;
        }

        Task Shoot(Portion thing)
        {
            var next = Array.IndexOf(things, thing) + 1;
            if (next < things.Length) Alongside(things[next].DropIn());
            return Feed(thing);
        }

        // Off with the hat, in with it, clack!
        async Task Feed(Portion thing)
        {
            using var errand = new Errand(thing, moon);
            (thing.IsOnTop, thing.Order) = (false, 3);       // behind the hat, and before no face
            thing.NameAloud();
            Play(Effects.Pop, speed: 1 + 0.05f * eaten);
            foreach (var balloon in thing.Children.OfType<Image>().ToArray()) balloon.Remove();
            hat.Lift();
            thing.ScaleTo(0.75f, 0.4f);
            await thing.JumpTo(new(0, 120), 260, 0.45f, turn: thing.Position.X < 0 ? -540 : 540);
            var spilt = thing.Spill(bounce: 430);
            await After(0.2f);
            thrills.InTurn(eaten)(moon);
            moon.ScaleTo(new Vector2(float.Lerp(Lean, Fat, (eaten + 1f) / thrills.Length), 1), 0.5f, ease: Ease.Back);
            Taste(grimaces.InTurn(eaten++));
            if (eaten == thrills.Length) hat.TurnTo(hat.Turn + 360, 0.7f);          // and everybody on it
            await spilt;
        }

        // At every third thing it has the hiccups, and throws off its hat.
        void Taste(Picture grimace)
        {
            hat.Clack();
            face.Pull(grimace);
            valley.MoveTo(0, Ground - Step * eaten, 0.8f, ease: Ease.Back);
            dusk.FadeTo(MathF.Max(0, 1 - eaten / 6f), 0.8f);
            if (eaten % 3 == 0) Alongside(Hiccup());
            else Play(Effects.Gulp, speed: 0.7f);
        }

        async Task Hiccup()
        {
            await After(0.3f);
            Play(Effects.Hiccup, speed: 0.75f);
            face.Pull(Pictures.FaceHiccup);
            moon.Squash(-0.1f, 0.4f);
            hat.Throw();
            Game.Pipkin.OpenMouth(0.8f);
            Alongside(Game.Leap());
        }

        // What stirs hangs on the hat, and both friends ride.
        async Task Turn(Action<float> show)
        {
            await OneOf<Thing>([moon, hat]).HeldFor(3, filling: part =>
            {
                show(part);
                hat.GoRound(1080 * part);
                face.Pull(Pictures.FaceDizzy, 0.4f);
            }).Saying(Voices.MixIt).ShownAtOnce();
            Alongside(Hiccup());
        }
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -640);
        Game.Guest.ComeBack(Game, 450);
    }
}
