namespace Pipkin.Games.Desserts.Donut;

/// <summary>
/// Everything is a ball: pulled back and let go, it is shot at the dog, who heads it into half a beach ball. With its other half on, the dough is
/// one, too.
/// </summary>
sealed class Kicking : Panel<DonutGame>
{
    const float Foot = -425, Size = 470, Far = 0.7f;
    static readonly MixingTool duck = new(Pictures.Duck, 250, Loops.MixerMotor) { Lies = 0, IsSolid = true };
    static readonly Ware halfBall = Ware.BowlTeal with { Back = Pictures.BallBack, Front = Pictures.BallFront };
    readonly Item goal;
    readonly Vessel bowl;
    readonly Portion[] balls;
    readonly Portion sugar;
    readonly Image spoon;
    readonly Mixing mixing;
    readonly Image lid;
    readonly BeachBall ball;
    int shots, tossed;                               // shots at the goal, and lumps while the dough is mixed

    public Kicking(DonutGame game) : base(game)
    {
        goal = new(this, Pictures.Goal, 505, -85, 640, order: 0) { IsFixed = true };
        bowl = new(this, halfBall, 500, -240, Size, order: 2);
        sugar = Stand(Ingredient.Sugar with { Packet = Pantry.SugarBowl }, -440, 240);
        balls =
        [
            Stand(Ingredient.Flour, -242, 270, behind: 95), sugar, Stand(Ingredient.Salt, -75, 160), Stand(Ingredient.LittleMilk, -612, 190, behind: 95),
            Stand(Ingredient.Butter, -785, 290), Stand(Ingredient.Egg, 58, 138), Stand(Ingredient.Egg, 182, 138),
        ];
        spoon = new(sugar, Vessels.TableSpoonSugar, 25, 86, 76, order: 1) { Turn = 155 };
        Content[] looks = [bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)];
        mixing = new(this, duck, bowl, 60, -290, looks) { Filling = Toss, Drive = WindUp };
        lid = new(this, Pictures.BallLid, bowl.Position.X, bowl.Position.Y + 0.327f * Size, Size, order: 3);
        ball = new(this, Game, goal, Size);
        ComeLater([bowl, .. balls, lid, ball]);
    }

    Portion Stand(Ingredient kind, float x, float width, float behind = 0)
    {
        var ball = Portion.Standing(this, kind, bowl, x, Foot + behind, width);
        if (behind > 0) ball.Order--;
        return ball;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -800);                         // nothing flies past his face
        Game.Settle(x: -60);
        Alongside(Game.Guest.Enter());
        await Task.WhenAll(balls.Append<Thing>(bowl).Select(static thing => thing.Enter()));
        var lying = balls.ToList();
        Alongside(Bounce(lying));
        await Each(balls, left => OneOf(left, goodMove: left[0]).Flung(new(-130, -20)).Saying(left[0].Kind.Name).Quietly(left.Count < balls.Length), ball =>
        {
            lying.Remove(ball);
            return ball == sugar ? Fling() : Fly(ball);
        });
        Game.Forehead.Wipe();
        await mixing.Run();
        Cheer(bowl);
        Alongside(PlayBall());
        await Next();
    }

    /// <summary>What hasn't been kicked yet can't lie still, and she can't look away. After one round it is only now and then.</summary>
    async Task Bounce(List<Portion> lying)
    {
        for (int i = 0, round = lying.Count; lying.Count > 0; i++)
        {
            var ball = lying[i % lying.Count];
            Game.Guest.Glance(ball.Place);
            ball.Hop(75, 0.42f);
            await After(0.42f);
            Play(Effects.DropSoft, volume: i < round ? 1 : 0.4f, speed: 1.2f);
            ball.Squash(0.12f, 0.3f);
            if (i + 1 >= round) await After(2.5f);
        }
    }

    /// <summary>
    /// By way of her head, where a little of it stays, and over the ball, where the rest falls out. No two of them fly the same way: straight, headed twice, off the crossbar,
    /// off both posts. After the last one she leaps herself, and is in the net.
    /// </summary>
    async Task Fly(Portion thing)
    {
        var number = ++shots;
        thing.ScaleTo(Far, 0.4f);
        thing.TurnTo(-360 * number, 0.4f);
        await OntoHerHead(thing, Far * thing.Extent.Y);
        Game.Forehead.Bump(thing.Placed.Picture);
        if (number is 2 or 4)
        {
            await OntoHerHead(thing, Far * thing.Extent.Y);
            Game.Forehead.Bump();
        }
        if (number is 3 or 4) await Rebound(thing, 0);
        if (number is 5) foreach (var post in new[] { -1, 1 }) await Rebound(thing, post);
        if (number == balls.Length - 1) Alongside(DiveAfter(thing));
        await thing.Plunge(90, 0.45f, turns: 0);
        goal.Squash(0.04f * number);                 // the net bulges, and each time further
    }

    /// <param name="post">The left one is -1, and 0 is the crossbar.</param>
    async Task Rebound(Portion thing, int post)
    {
        await thing.JumpTo(ToLocal(goal.ToScene(new Vector2(0.9f * post, 1) * goal.Extent)) + new Vector2(0, Far * thing.Extent.Y), 60, 0.2f);
        Play(Effects.Drum, speed: 1.3f);
        goal.Squash(0.05f * shots);
    }

    async Task DiveAfter(Thing thing)
    {
        var dog = Game.Guest;
        Play(Effects.Whee);
        dog.Glance(thing.Place);
        dog.OpenMouth(0.8f);
        dog.Wobble(24, 0.8f);
        dog.MoveAlong([dog.Rest + new Vector2(380, 0), dog.Rest], 0.9f);
        await After(0.35f);
        Play(Effects.Whistle);
        goal.Squash(0.25f);
        goal.Dodge(70, 0.8f);                        // with her in it
    }

    /// <summary>Its spoon is a catapult, and slings two lumps at her.</summary>
    async Task Fling()
    {
        const int spoonfuls = 2;
        sugar.NameAloud();
        sugar.GoHome();
        for (var spoonful = 1; spoonful <= spoonfuls; spoonful++)
        {
            await spoon.TurnTo(110, 0.12f);
            spoon.TurnTo(155, 0.25f, ease: Ease.Back);
            var lump = new Image(this, Pantry.SugarHeap, sugar.Position.X, sugar.Position.Y + sugar.Extent.Y, 100, order: 5);
            await OntoHerHead(lump, lump.Extent.Y);
            Game.Forehead.Bump(lump.Picture);
            Alongside(Land(lump, spoonful / (float)spoonfuls));
        }
        spoon.Picture = Vessels.TableSpoon;
        sugar.Leave();
    }

    async Task Land(Image lump, float part)
    {
        await IntoTheBowl(lump);
        await sugar.Placed.Rise(0.2f, to: part);
    }

    Motion OntoHerHead(Thing thing, float above)
    {
        Play(Effects.WhooshIn);
        return thing.JumpTo(Game.Forehead.Under(above), 330, 0.33f);      // above all faces
    }

    async Task IntoTheBowl(Image lump)
    {
        await lump.JumpTo(bowl.ToScene(bowl.Middle), 120, 0.4f).AndGone();
        Play(Effects.ButterPlop);
        bowl.Squash(0.06f);
    }

    /// <summary>A duck for the bath, with a whisk below. Rubbed to and fro it is wound up, and then it paddles until all is dough.</summary>
    async Task WindUp(Action<float> show)
    {
        const float wound = 0.4f, step = 0.05f;
        await bowl.RubbedOn(bowl, 900, filling: part => show(wound * part)).Saying(Voices.MixIt).ShownAtOnce();
        for (var part = wound; part < 1; show(part))
        {
            await After(step);
            part = MathF.Min(1, part + step);
        }
    }

    /// <summary>Twice a lump gets away on its way to become dough, and she heads it back.</summary>
    void Toss(float part)
    {
        if (part * 3 > tossed + 1 && tossed < 2) Alongside(GetAway(++tossed));
    }

    async Task GetAway(int size)
    {
        var lump = new Image(this, Mains.DoughBall, width: 60 + 50 * size, order: 5) { LetsPressesThrough = true };
        lump.Position = bowl.ToScene(bowl.Middle);
        await OntoHerHead(lump, lump.Extent.Y);
        Game.Forehead.Bump();
        await IntoTheBowl(lump);
    }

    /// <summary>Its other half on, and off it goes. Pop! That half suits her.</summary>
    async Task PlayBall()
    {
        await mixing.Tool.Done();
        await lid.DropIn();
        (bowl.IsVisible, lid.IsVisible) = (false, false);
        await ball.Play(bowl.Place);
        (bowl.IsVisible, lid.IsVisible) = (true, true);
        Play(Effects.Pop);
        Cheer(bowl);
        await Game.Forehead.Wear(lid);
    }

    protected internal override void TidyUp()
    {
        Game.Forehead.Keep(lid);
        Game.GoBack();
    }
}
