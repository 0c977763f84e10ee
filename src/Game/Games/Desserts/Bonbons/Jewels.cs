namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Whatever comes to the vain cat over the ice brings her an ice flower, and she wears it. They melt in the warm air, but for the one behind her ear.</summary>
sealed class Jewels(Character cat)
{
    static readonly (float X, float Y, float Width)[] places = [(104, 92, 74), (0, 96, 90), (-148, -30, 62), (148, -30, 62), (0, -174, 62)];
    readonly List<Image> worn = [];

    public void Add(Vector2 from)
    {
        if (worn.Count < places.Length) Alongside(Fly(from, places[worn.Count]));
    }

    async Task Fly(Vector2 from, (float X, float Y, float Width) place)
    {
        var flower = new Image(cat, Appliances.IceFlower, width: place.Width, order: 3) { Position = cat.ToLocal(from), LetsPressesThrough = true, IsOnTop = true };
        worn.Add(flower);
        flower.TurnTo(360, 0.5f);
        await flower.JumpTo(new(place.X, place.Y), 120, 0.5f).Yields();
        flower.IsOnTop = false;
        cat.Scene.PlayNote(Effects.Chime, 2 * worn.IndexOf(flower));
        cat.Smile();
    }

    /// <summary>Plip, plip: where have they gone?</summary>
    public async Task Melt()
    {
        var (paw, ear) = (cat.Left, new Vector2(-60, 70));
        paw.Go(false, (ear, 0.25f), (ear, 0.6f), (paw.Resting, 0.25f));
        await InARow(worn.Skip(1), 0.2f, flower => Alongside(Drip(flower)));
    }

    /// <summary>The child didn't wait for that.</summary>
    public void TidyUp()
    {
        foreach (var flower in worn.Skip(1)) flower.Remove();
    }

    static async Task Drip(Image flower)
    {
        flower.Play(Effects.Bubble, speed: 1.4f);
        flower.ScaleTo(new Vector2(0.3f, 0.6f), 0.4f);
        flower.FadeTo(0, 0.4f, ease: Ease.In);
        await flower.MoveTo(flower.Position - new Vector2(0, 60), 0.4f).AndGone();
    }
}
