namespace Pipkin.Kit;

/// <summary>An item that changes while it is worked on: raw and cooked, whole and cut.</summary>
public class Food : Item
{
    readonly Image next;
    Picture first;                                   // what it looked like when it was given its looks

    public Food(Thing parent, Picture picture, float x, float y, float width, int order = 1) : base(parent, picture, x, y, width, order) =>
        (first, next) = (picture, new(this, picture, width: width) { LetsPressesThrough = true, Opacity = 0 });

    /// <summary>What it looks like on the way from its present state to its last, all in register with it.</summary>
    public Picture[] Looks
    {
        get;
        set => (field, first) = (value, Picture);
    } = [];

    /// <summary>It grows from look to look, and none of them is seen in another size within the next.</summary>
    public bool Spreads { get; set; }

    /// <summary>It has its last look where it is rubbed, and elsewhere only at the very end.</summary>
    public bool IsRubbed { get; set; }

    /// <summary>How far it has come along its looks, from 0 to 1.</summary>
    public float Part
    {
        get;
        set
        {
            field = value;
            var way = value * Looks.Length;
            var done = (int)way;
            Picture = done == 0 ? first : Looks[done - 1];
            (next.Picture, next.Opacity) = (done < Looks.Length ? Looks[done] : Picture, MathF.Pow(way - done, IsRubbed ? 6 : 1));
        }
    }

    /// <summary>A touch has done its work.</summary>
    public void TakeNextLook() => Part = MathF.Round(Part * Looks.Length + 1) / Looks.Length;

    /// <summary>Goes through all its looks.</summary>
    public async Task Become(float seconds)
    {
        foreach (var look in Looks) await Become(look, seconds / Looks.Length);
    }

    /// <summary>Cross-fades into another look, in register with this one.</summary>
    public async Task Become(Picture look, float seconds = 0.3f)
    {
        (next.Picture, next.Opacity) = (look, 0);
        await next.FadeTo(1, seconds, ease: Ease.Linear);
        (Picture, next.Opacity) = (look, 0);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (!Spreads || next.Opacity == 0)
        {
            base.Draw(painter, world, opacity);
            return;
        }
        var (old, young) = (Picture.DrawnAround(Width), next.Picture.DrawnAround(next.Width));
        var size = Vector2.Lerp(new(old.Width, old.Height), new(young.Width, young.Height), next.Opacity);
        next.Scale = size / new Vector2(young.Width, young.Height);
        base.Draw(painter, Matrix3x2.CreateScale(size / new Vector2(old.Width, old.Height)) * world, opacity);
    }
}
