namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>A potato stands on it like a top. Whoever pulls at the end of its peel spins it, and the peel comes off in one long ribbon.</summary>
sealed class Spindle : Item
{
    const float Long = 460, Click = 60;              // the whole peel, and what of it makes one click
    static readonly Vector2 start = new(140, 190);
    readonly Band peel;
    readonly Image end;
    Food? potato;
    int clicks;

    public Spindle(Panel panel, float x, float y) : base(panel, Pictures.Spindle, x, y, 400)
    {
        peel = new(this, Palette.Cocoa, 40) { Rings = Palette.Cream, LetsPressesThrough = true };
        end = new(this, PotatoFriesGame.Russet(Vegetables.PotatoPeel), start.X, start.Y, 125, order: 4) { IsVisible = false };
    }

    /// <summary>The child pulls it over to who would like to have it.</summary>
    public async Task Unwind(Food potato, Character friend)
    {
        await potato.JumpOnto(this, 0, 165, scale: 1.2f, turn: 90);
        end.PutOn(this, start.X, start.Y);
        this.potato = potato;
        Alongside(end.PopUp());                      // and may be pulled at once
        await Any(end.DroppedOn(friend), end.PulledOut()).Saying(Voices.PeelIt);
        await end.MoveToPlace(friend.Place - new Vector2(0, 130), 0.3f);
        end.IsVisible = false;
        this.potato = null;
        (potato.Part, potato.Turn) = (1, 90);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        peel.IsVisible = potato is not null;
        if (potato is null) return;
        var pulled = Vector2.Distance(end.Position, start);
        peel.Lie(new(40, 170), new(end.Position.X / 2, 60), end.Position);
        potato.Part = MathF.Min(1, pulled / Long);
        potato.Turn = 90 + 7 * MathF.Sin(pulled / 18);
        if ((int)(pulled / Click) is var click && click == clicks) return;
        clicks = click;
        Scene.PlayNote(Effects.Tick, click);
    }
}
