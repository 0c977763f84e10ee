namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Paper with something good in it, on a string above the bowl. The first tap makes it swing, the second one bursts it.</summary>
sealed class Lantern : Image
{
    const int Toughness = 2;                         // taps
    static readonly Spray stars = new(Interface.Sparkle, Interface.StarYellow) { Width = (70, 14), Life = (0.5f, 1), Speed = (260, 520), Gravity = 250 };
    readonly Content content;
    readonly Particles sparks, scraps, falling;
    readonly Picture taste;
    readonly Rope line;
    int taps;

    /// <param name="sign">What is painted on it.</param>
    /// <param name="falls">What falls out of it.</param>
    public Lantern(Panel panel, Vessel bowl, Ingredient ingredient, Picture sign, Picture falls, Palette colour, float x)
        : base(panel, new Collage($"lantern {sign.Name}", Pictures.Lantern.Size, (Pictures.Lantern.Recoloured(Palette.Red, colour), 0, 0, 300), (sign, 0, 22, 105)), x, 250, 230, order: 5)
    {
        (Words, content, taste) = (ingredient.Name, bowl.Holds(ingredient), falls);
        sparks = new(panel, stars, x, 260, order: 6);
        scraps = new(panel, Sprays.Crumbs with { Width = (46, 30) }, x, 260, order: 6);
        line = new(panel, Palette.Cream, 4) { Top = 560 };
        falling = new(panel, Sprays.Falling(falls) with { Area = new(60, 30), Life = (0.4f, 0.55f) }, x, 130, order: 4);
    }

    /// <summary>What is in it.</summary>
    public Sound Words { get; }
    public bool IsWhole => taps < Toughness;

    public async Task ComeDown()
    {
        line.Hold(this);
        await this.DropIn();
    }

    /// <summary>Somebody below has his mouth open.</summary>
    public async Task Hit(Character below)
    {
        var speaker = Scene.Speaker;
        speaker.Play(Effects.Boing, speed: 1 + 0.3f * taps);
        if (++taps < Toughness)
        {
            await this.Wobble(24, 0.9f);
            return;
        }
        speaker.Play(Effects.StarBurst);
        speaker.Play(Words);
        IsVisible = false;
        Alongside(line.LetGo());
        sparks.Burst(34);
        scraps.Burst(16);
        falling.Flows = true;
        Alongside(Feed(below));
        await After(0.35f);
        await content.Rise(0.9f);
        falling.Flows = false;
        await content.Squash(0.2f, 0.3f);
    }

    /// <summary>Some of it always lands there.</summary>
    async Task Feed(Character somebody)
    {
        var piece = new Image(Parent!, taste, Position.X, Position.Y, 70, order: 6);
        somebody.OpenMouth(0.9f);
        await piece.JumpTo(Parent!.ToLocal(somebody.Mouth), 120, 0.7f);
        piece.Remove();
        Scene.Speaker.Play(Effects.Gulp);
        somebody.Cheer(0.6f);
    }
}
