namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>It winds round its tower. Whoever pushes a potato down there gets it back without its peel.</summary>
sealed class Slide(Panel panel, float x, float y) : Item(panel, Pictures.Slide, x, y, Wide)
{
    const float Wide = 510, Unit = Wide / 560;

    /// <summary>A finger leads it down, and it is over when the finger may take the next one.</summary>
    public async Task Rides(Food potato, Func<Task> then)
    {
        var (goal, way) = (0f, 0f);
        potato.PutOn(this);
        potato.ScaleTo(1.3f, 0.3f);
        foreach (var bend in (float[])[0.9f, 0.5f, 0])
        {
            Play(Effects.Boing, speed: 1.8f - bend);
            await potato.JumpTo(Along(bend), 70, 0.14f);
        }
        Alongside(Roll());
        await this.RubbedOn(this, 400, part => goal = part, round: new(0, -260)).OrPressed(this).Saying(Voices.PeelIt);
        goal = 1;
        Play(Effects.Whee);

        async Task Roll()
        {
            const float pace = 0.024f;
            while (way < 1)
            {
                await After(0.02f);
                way = MathF.Min(goal, way + pace);
                (potato.Position, potato.Turn, potato.Part) = (Along(way), -900 * way, way);
                potato.Order = MathF.Sin(5 * MathF.PI * way) < -0.1f ? -1 : 2;       // behind the tower
            }
            await then();
        }
    }

    /// <summary>Where it lies after this part of the way, which leads three times round the front.</summary>
    static Vector2 Along(float part)
    {
        var (sin, cos) = MathF.SinCos(5 * MathF.PI * part);
        return Unit * new Vector2(-(150 + 62 * part) * cos, 240 - 530 * part - 46 * sin);
    }
}
