namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A ring of frost over the pizza, and Pipkin and the rabbit each hold one of its ends. What the child presses through it falls down in stars of frost.</summary>
sealed class FrostCutter : Item
{
    const float Wide = 420, Pressing = 0.8f;            // seconds
    const float Sunk = 0.8f;                         // of the food at the end: until then there is something to rub
    static readonly Vector2 handle = new(0.43f * Wide, 0);
    readonly CheesePizzaGame game;

    public FrostCutter(Panel panel, CheesePizzaGame game, Palette colour) : base(panel, Pictures.FrostCutterBack.Recoloured(Palette.Sky, colour), 0, 10, Wide, order: 5)
    {
        this.game = game;
        (HasShadow, IsLoose) = (false, false);
        _ = new Image(this, Pictures.FrostCutterFront.Recoloured(Palette.Sky, colour), width: Wide, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>It comes from above, as everything does here.</summary>
    public async Task Come()
    {
        await this.DropIn();
        Hold(game.Pipkin.Right, -handle);
        Hold(game.Guest.Left, handle);

        void Hold(Arm arm, Vector2 end)
        {
            arm.IsClosed = true;
            Alongside(arm.Poke(ToScene(end)));
        }
    }

    /// <summary>The child carries it there, and presses it through, wherever its finger slips meanwhile. A touch is one push.</summary>
    public async Task Cuts(Item food, Picture slice, Sound name)
    {
        await food.DroppedOn(this).Saying(name);
        food.PutOn(this);
        food.Order = 1;
        var (top, pressed, fallen) = (0.85f * food.Extent.Y, 0f, 0);
        await food.MoveTo(0, top, 0.2f);
        food.FillFrom = FillFrom.Top;
        await food.HeldFor(Pressing, filling: Press, doing: isHeld => Shake(isHeld ? 8 : 0, 1)).OrPressed(food).Saying(Voices.CutIt);
        while (pressed < 1)
        {
            Press(MathF.Min(1, pressed + 0.1f));
            await After(0.03f);
        }
        food.IsVisible = false;
        this.Leave();
        foreach (var arm in (Arm[])[game.Pipkin.Right, game.Guest.Left])
        {
            arm.IsClosed = false;
            Alongside(arm.DrawBack());
        }

        void Press(float part)
        {
            pressed = part;
            (food.Fill, food.Position) = (1 - Sunk * part, new(0, top - Sunk * part * food.Height));
            if (part * 2 < fallen + 0.9f) return;
            fallen++;
            game.Play(Effects.Slice);
            Alongside(game.Pie.Catch(slice, Place));
        }
    }
}
