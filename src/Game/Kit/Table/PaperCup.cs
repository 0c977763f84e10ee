namespace Pipkin.Kit;

/// <summary>A cupcake in its paper: batter that rises to a sponge between back and front, all in register.</summary>
public sealed class PaperCup : Thing
{
    readonly Image back, front, batter, sponge;

    public PaperCup(Thing parent, float x, float y, float width, int order = 1) : base(parent, x, y, order)
    {
        back = Part(Sweets.CupcakeCaseWhiteBack, -1);
        batter = Part(Sweets.CupcakeSpongeRaw, 1);
        sponge = Part(Sweets.CupcakeSpongeBaked, 2);
        front = Part(Sweets.CupcakeCaseWhiteFront, 3);
        (batter.Opacity, sponge.Opacity, IsLoose) = (0, 0, parent is Panel);

        Image Part(Picture picture, int order) => new(this, picture, width: width, order: order);
    }

    public override Vector2 Extent => front.Extent;
    public bool IsFull { get => batter.Opacity > 0; init => batter.Opacity = value ? 1 : 0; }
    /// <summary>What gives batter and cake their colour.</summary>
    public Palette Flavour
    {
        set
        {
            batter.Picture = Sweets.CupcakeSpongeRaw.Recoloured(Palette.Cream, value);
            sponge.Picture = Sweets.CupcakeSpongeBaked.Recoloured(Palette.Crust, value);
        }
    }

    /// <summary>A cake of the game's own, in register with the cup.</summary>
    public Picture Baked { init => sponge.Picture = value; }

    public Palette Colour
    {
        get;
        set
        {
            field = value;
            (back.Picture, front.Picture) = (Back(value), Front(value));
        }
    } = Palette.White;

    static Drawing Back(Palette colour) => Sweets.CupcakeCaseWhiteBack.Recoloured(Palette.White, colour);
    static Drawing Front(Palette colour) => Sweets.CupcakeCaseWhiteFront.Recoloured(Palette.White, colour);
    /// <summary>What it looks like in this colour: on a tray, say.</summary>
    public static Picture Empty(Palette colour) => new Collage("paper cup", Back(colour), Front(colour));

    public async Task Fill()
    {
        await batter.FadeTo(1, 0.3f);
        await Squash();
    }

    /// <summary>What is in it rises.</summary>
    public async Task Rise(float seconds) => await sponge.FadeTo(1, seconds, ease: Ease.Linear);
}
