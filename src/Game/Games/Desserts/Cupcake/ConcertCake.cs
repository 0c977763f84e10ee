namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// Decorated like the one that the child has made, and as wide as the organ. Where has the choir been all the time? Whoever bites into it finds out. Then come a piano that
/// grins with all its keys, and the drum in which it all began: they are cakes as well.
/// </summary>
sealed class ConcertCake
{
    const float Wide = 860, High = 36;
    readonly CupcakeGame game;
    readonly Image paper, hall;

    public ConcertCake(CupcakeGame game)
    {
        this.game = game;
        paper = new(game.Organ.Front, Pictures.GreatCase.Recoloured(Palette.Pink, Cup.Colours[game.Chosen.Note]), 0, -335, 830, order: 6);
        _ = new Image(paper, Pictures.PaperFaceSinging, 0, 36, 290, order: 1) { LetsPressesThrough = true };
        hall = new(game.Organ.Front, Pictures.CakeHall.Recoloured(Palette.Cream, game.Flavour), 0, High, Wide, order: 3);
        Image[] inside =
        [
            paper, hall,
            .. CupcakeGame.Choir.Select((faces, i) => new Onlooker(game.Organ.Front, faces.Happy, 165 * i - 247.5f, -94, 180, Effects.La) { Order = 4 }),
        ];
        foreach (var thing in inside) Alongside(thing.PopUp());
    }

    /// <summary>Only the cupcake has its paper on.</summary>
    public Thing Serve(int time)
    {
        var isCupcake = time % 3 == 0;
        paper.ScaleTo(isCupcake ? 1 : 0, 0.3f, ease: isCupcake ? Ease.Back : Ease.In);
        hall.ScaleTo(isCupcake ? 1 : 0.86f, 0.3f);
        return isCupcake ? Bake(time / 3) : Build(time % 3 == 1 ? Pictures.GreatPiano : Pictures.GreatDrum);
    }

    /// <summary>With the icing and the cream that the child has chosen.</summary>
    Thing Build(Drawing instrument)
    {
        var cake = new Thing(game.Organ.Front, 0, 20, order: 5);
        _ = new Image(cake, instrument.Recoloured(Palette.Pink, game.Piped[Decoration.Icing]).Recoloured(Palette.Butter, game.Piped[Decoration.Cream]), width: 880);
        return cake;
    }

    /// <summary>The first is like the child's, and each after it of other flavours.</summary>
    Thing Bake(int time)
    {
        var cake = new Thing(game.Organ.Front, 0, High, order: 5);
        var look = Pictures.GreatCake.Recoloured(Palette.Crust, game.Flavour).Recoloured(Palette.Butter, Flavour(Decoration.Cream))
            .Recoloured(Palette.Pink, Flavour(Decoration.Icing));
        _ = new Image(cake, look, width: Wide, order: 1);
        foreach (var (picture, side) in game.Toppings)
        {
            var isStick = Decoration.Of(picture) == Decoration.Stick;
            _ = new Image(cake, picture, 110 * side, (isStick ? 360 : 378) - 80 * Math.Abs(side), picture.WidthIn(isStick ? 240 : 140), order: isStick ? 0 : 2)
                { Turn = -25 * side };
        }
        return cake;

        Palette Flavour(Decoration kind) => Decoration.Flavours.InTurn(Array.IndexOf(Decoration.Flavours, game.Piped[kind]) + time);
    }
}
