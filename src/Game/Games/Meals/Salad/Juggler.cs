namespace Pipkin.Games.Meals.Salad;

/// <summary>The fox throws up whatever he gets: from paw to paw in a high arch, and back behind him, so that nothing flies before his eyes.</summary>
sealed class Juggler(Character fox, Vessel bowl) : Thing(fox.Scene, order: Layers.Friends - 1)
{
    const float Round = 1.7f, Above = 0.78f, Reach = 215, Paws = -30, Swing = 45, Size = 125, High = 390;
    const int Most = 3;                              // in the air at once
    readonly List<Image> balls = [];
    float height = High, wind;

    /// <summary>Who stirs in the bowl makes a wind. As long as it blows, all that he juggles flies round over there.</summary>
    public bool IsInWind { private get; set; }

    /// <summary>What the child has emptied is just right for him.</summary>
    public void Catch(Portion thing)
    {
        thing.IsVisible = false;
        Catch(thing.Kind.Emptied ?? thing.Picture, thing.Width, thing.Place);
    }

    public void Catch(Picture thing, float width, Vector2 from)
    {
        var ball = new Image(this, thing, width: width) { Position = ToLocal(from), LetsPressesThrough = true };
        ball.ScaleTo(MathF.Min(1, Size / MathF.Max(ball.Width, ball.Height)));
        balls.Add(ball);
        if (balls.Count > Most) Lose(balls[0]);
        Play(Effects.WhooshIn);
        fox.Cheer();
    }

    /// <summary>One too many: it flies off over his shoulder.</summary>
    void Lose(Image ball)
    {
        balls.Remove(ball);
        Alongside(ball.JumpTo(ball.Position + new Vector2(500, 300), 300, 0.6f).AndGone());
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

    /// <summary>He has sneezed, and all of them fly up to the roof.</summary>
    public void Scatter() => height = 3 * High;

    // Where one of them flies just now.
    Vector2 Arch(int number)
    {
        var part = (Scene.Clock.Now / Round + (float)number / balls.Count) % 1;
        if (part > Above) return fox.ToScene(float.Lerp(-Reach, Reach, (part - Above) / (1 - Above)), Paws);
        var angle = part / Above * MathF.PI;
        return fox.ToScene(Reach * MathF.Cos(angle), Paws + height * MathF.Sin(angle));
    }

    Vector2 Whirl(int number)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (Scene.Clock.Now + (float)number / balls.Count));
        return bowl.ToScene(330 * cos, 330 + 90 * sin);
    }

    // One paw swings up with each that leaves it, the other gives way under each that it catches.
    void Throw()
    {
        fox.Right.Lift(Reach, Paws + Swinging(at: 0));
        fox.Left.Lift(-Reach, Paws + Swinging(at: Above));

        float Swinging(float at) => Swing * (MathF.Cos(MathF.Tau * balls.Count * (Scene.Clock.Now / Round - at)) - 1);
    }

    protected override void Advance(float seconds)
    {
        if (balls.Count > 0) Throw();
        height = float.Lerp(height, High, Ease.Follow(2 * seconds));
        wind = Math.Clamp(wind + (IsInWind ? 2 : -2) * seconds, 0, 1);
        for (var i = 0; i < balls.Count; i++)
        {
            var place = wind > 0 ? Vector2.Lerp(Arch(i), Whirl(i), wind) : Arch(i);
            balls[i].Position = Vector2.Lerp(balls[i].Position, ToLocal(place), Ease.Follow(14 * seconds));
            balls[i].Turn += 240 * seconds;
        }
    }
}
