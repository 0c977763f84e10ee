namespace Pipkin.Games.Meals.Salad;

/// <summary>The fox throws up whatever he gets: from paw to paw in a high arch, and back below.</summary>
sealed class Juggler(Thing table, Character fox) : Thing(table, order: Layers.Friends + 1)
{
    const float Round = 1.7f, Above = 0.78f, Reach = 235, Paws = -115, Swing = 45, Size = 125;
    readonly List<Image> balls = [];

    /// <summary>What the child has emptied is just right for him.</summary>
    public void Catch(Portion thing)
    {
        thing.IsVisible = false;
        Catch(thing.Kind.Emptied ?? thing.Picture, thing.Width, thing.Place);
    }

    public void Catch(Picture thing, float width, Vector2 from)
    {
        var ball = new Image(this, thing, width: width) { Position = ToLocal(from), LetsPressesThrough = true };
        ball.ScaleTo(Size / MathF.Max(ball.Width, ball.Height));
        balls.Add(ball);
        Play(Effects.WhooshIn);
        fox.Cheer();
    }

    /// <summary>Touched, he forgets one of them, and it comes down on his head.</summary>
    public async Task Forget()
    {
        if (balls.Count == 0) return;
        var ball = balls[0];
        balls.Remove(ball);
        await ball.MoveTo(ToLocal(fox.ToScene(0, 190)), 0.15f, ease: Ease.In);
        Play(Effects.KnockOnce);
        fox.SquashDown(0.25f, 0.5f);
        balls.Add(ball);
    }

    /// <summary>Where one of so many flies just now, as a place of the scene.</summary>
    public static Vector2 Arch(Character fox, int number, int of, float height)
    {
        var part = (fox.Scene.Clock.Now / Round + (float)number / of) % 1;
        if (part > Above) return fox.ToScene(float.Lerp(-Reach, Reach, (part - Above) / (1 - Above)), Paws);
        var angle = part / Above * MathF.PI;
        return fox.ToScene(Reach * MathF.Cos(angle), Paws + height * MathF.Sin(angle));
    }

    /// <summary>His paws: one swings up with each that leaves it, the other gives way under each that it catches.</summary>
    public static void Throw(Character fox, int of)
    {
        fox.Right.Lift(Reach, Paws + Swinging(at: 0));
        fox.Left.Lift(-Reach, Paws + Swinging(at: Above));

        float Swinging(float at) => Swing * (MathF.Cos(MathF.Tau * of * (fox.Scene.Clock.Now / Round - at)) - 1);
    }

    protected override void Advance(float seconds)
    {
        if (balls.Count > 0 && IsShown) Throw(fox, balls.Count);
        for (var i = 0; i < balls.Count; i++)
        {
            balls[i].Position = Vector2.Lerp(balls[i].Position, ToLocal(Arch(fox, i, balls.Count, height: 390)), Ease.Follow(14 * seconds));
            balls[i].Turn += 240 * seconds;
        }
    }
}
