namespace Pipkin.Games.Desserts.Donut;

/// <summary>Everything is a ball: a kick, and the cat heads it into half a beach ball. With its other half on, that is thrown to her until dough is in it.</summary>
sealed class Kicking : Panel
{
    const float Foot = -425, Size = 470, Far = 0.7f;
    static readonly Ware halfBall = Ware.BowlTeal with { Back = Pictures.BallBack, Front = Pictures.BallFront };
    readonly DonutGame game;
    readonly Vessel Bowl;
    readonly Portion Flour, Sugar, Salt, Milk, Butter, Egg1, Egg2;
    readonly Content Dough;
    readonly Image Lid;
    readonly BeachBall Ball;

    public Kicking(DonutGame game) : base(game)
    {
        this.game = game;
        var goal = new Item(this, Pictures.Goal, 505, -85, 640, order: 0) { IsFixed = true };
        Bowl = new(this, halfBall, 500, -240, Size, order: 2);
        Butter = Stand(Ingredient.Butter, -810, 240);
        Milk = Stand(Ingredient.LittleMilk, -615, 150);
        Flour = Stand(Ingredient.Flour, -440, 210);
        Sugar = Stand(Ingredient.Sugar with { Packet = Pantry.SugarBowl, Emptied = Pantry.BowlSmallEmpty }, -235, 195);
        Salt = Stand(Ingredient.Salt, -85, 125);
        Egg1 = Stand(Ingredient.Egg, 40, 110);
        Egg2 = Stand(Ingredient.Egg, 160, 110);
        Dough = Bowl.Holds(Vessels.BowlFillDough);
        Lid = new(this, Pictures.BallLid, Bowl.Position.X, Bowl.Position.Y + 0.327f * Size, Size, order: 3);
        Ball = new(this, game, goal, Size);
        ComeLater(Bowl, Flour, Sugar, Salt, Milk, Butter, Egg1, Egg2, Lid, Ball);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Bowl, x, Foot, width);

    protected override async Task Steps()
    {
        Stand(pipkin: -580);
        game.ComeNear(x: -60);
        Alongside(Game.Guest.Enter());
        await Task.WhenAll(new Thing[] { Bowl, Flour, Sugar, Salt, Milk, Butter, Egg1, Egg2 }.Select(static thing => thing.Enter()));
        List<Portion> left = [Flour, Sugar, Salt, Milk, Butter, Egg1, Egg2];
        List<Task> flying = [];
        Alongside(Bounce(left));
        for (var many = 1; left.Count > 0; many *= 2)        // the first one alone, two, and all the others
        {
            var kicked = await OneOf(left).Pressed().Saying(left[0].Kind.Name).Quietly(many > 1);
            Portion[] row = [kicked, .. left.Where(other => other != kicked).Take(many - 1)];
            left.RemoveAll(row.Contains);
            flying.Add(Kick(row));
        }
        await Task.WhenAll(flying);
        await Lid.DropIn();
        (Bowl.IsVisible, Lid.IsVisible) = (false, false);
        game.Forehead.Wipe();
        await Ball.Mix(Bowl.Place);
        await Open();
        await Next();
    }

    /// <summary>What hasn't been kicked yet can't lie still, and she can't look away. After one round it is only now and then.</summary>
    async Task Bounce(List<Portion> left)
    {
        for (int i = 0, round = left.Count; left.Count > 0; i++)
        {
            var ball = left[i % left.Count];
            Game.Guest.Glance(ball.Place);
            Alongside(ball.Hop(75, 0.42f));
            await After(0.42f);
            Game.Speaker.Play(Effects.DropSoft, volume: i < round ? 1 : 0.4f, speed: 1.2f);
            Alongside(ball.Squash(0.12f, 0.3f));
            if (i + 1 >= round) await After(2.5f);
        }
    }

    /// <summary>The others fly after the first.</summary>
    async Task Kick(Portion[] row)
    {
        List<Task> flying = [];
        foreach (var thing in row)
        {
            flying.Add(Fly(thing));
            await After(0.55f);
        }
        await Task.WhenAll(flying);
    }

    /// <summary>By way of her head, where a little of it stays, and over the ball, where the rest falls out.</summary>
    async Task Fly(Portion thing)
    {
        thing.NameAloud();
        Game.Play(Effects.WhooshIn);
        Alongside(thing.ScaleTo(Far, 0.4f));
        Alongside(thing.TurnTo(-360, 0.4f));
        for (var helpings = thing == Sugar ? 2 : 1; helpings > 0; helpings--)
        {
            await thing.JumpTo(game.Forehead.Under(Far * thing.Extent.Y), 150, 0.4f);
            game.Forehead.Bump(thing.Placed.Picture);
        }
        Alongside(thing.TurnTo(-540, 0.45f));
        await thing.JumpTo(Bowl.Position + new Vector2(0, 0.7f * Size), 90, 0.45f);
        await thing.Spill();
    }

    /// <summary>Pop! Its upper half suits her.</summary>
    async Task Open()
    {
        Bowl.Mix(1, [Dough], this);
        (Bowl.IsVisible, Lid.IsVisible) = (true, true);
        Game.Play(Effects.Pop);
        Alongside(Dough.Squash(0.3f));
        Cheer(Bowl);
        await game.Forehead.Wear(Lid);
    }

    protected internal override void TidyUp() => game.GoBack();
}
