namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// The fox has come as near as can be: his face fills half the room, and Pipkin sits on the rim of the pizza, no larger than a bite. Whoever eats, the thread of cheese snaps
/// into that face, and the beard grows.
/// </summary>
sealed class GiantFox : Thing
{
    /// <summary>Of the table.</summary>
    public const float Edge = -290;
    const float Large = 2.75f, Small = 0.8f, Wide = 780;
    static readonly Vector2 lair = new(505, -95), plate = new(-480, -135);
    static readonly Picture[] cheeses = [Pictures.CheeseMoustache, Pictures.CheeseEyebrows, Pictures.CheeseBeard, Pictures.CheeseWig];
    readonly PizzaGame game;
    readonly Thing pizza;
    readonly List<Image> mess = [];

    public GiantFox(PizzaGame game) : base(game, order: 2)
    {
        (this.game, IsFixed) = (game, true);
        pizza = new(this, plate.X, plate.Y, order: 4);
        _ = new Image(pizza, Pictures.RoundTin, width: Wide, order: -1);
        game.Pie.PutOn(pizza, 0, 0);
        (game.Pie.Scale, game.Pie.Turn, game.Pie.IsVisible) = (new(0.98f * Wide / PizzaPie.Wide), 0, true);
    }

    public async Task LeanIn()
    {
        var (pipkin, fox) = (game.Pipkin, game.Guest);
        fox.PutOn(this, 1500, lair.Y);
        (fox.Order, fox.IsOnItsFeet, fox.Turn, fox.IsVisible) = (1, false, 0, true);
        pipkin.PutOn(this, plate.X, 800);
        (pipkin.Order, pipkin.IsOnItsFeet, pipkin.Scale, pipkin.Turn, pipkin.IsVisible) = (2, false, new(Small), 0, true);
        pizza.Position = plate - new Vector2(0, 1000);
        pizza.MoveTo(plate, 0.5f, ease: Ease.Back);
        fox.ScaleTo(Large, 0.7f);
        Play(Effects.Whee, speed: 0.6f);
        fox.MoveTo(lair, 0.8f, ease: Ease.Back);
        await After(0.4f);
        await pipkin.MoveTo(plate.X, plate.Y + Wide / 2 + 95, 0.4f, ease: Ease.Bounce);
        Play(Effects.Boing);
    }

    /// <summary>A moustache, eyebrows, a beard, a wig. And then the beard goes on growing.</summary>
    void Splash()
    {
        var fox = game.Guest;
        fox.Squash(0.06f, 0.4f);
        if (mess.Count < cheeses.Length)
        {
            mess.Add(new(fox, cheeses[mess.Count], width: 2 * fox.Extent.X, order: 3) { LetsPressesThrough = true, Scale = new(0.2f) });
            mess[^1].ScaleTo(1, 0.4f, ease: Ease.Back);
            return;
        }
        const float chin = -62, more = 0.2f;
        var beard = mess[2];
        var longer = MathF.Min(2, beard.FullScale.Y + more);
        beard.MoveTo(0, chin * (1 - longer), 0.4f, ease: Ease.Back);
        beard.ScaleTo(new Vector2(1 + 0.12f * (longer - 1), longer), 0.4f, ease: Ease.Back);
    }

    /// <summary>That tickles. All of it flies off, and what it hits is the next pizza, which has a face for it. It can sneeze, too.</summary>
    public async Task Sneeze()
    {
        var fox = game.Guest;
        var face = new Image(pizza, Pictures.TinFace, 0, -45, 2 * fox.Extent.X, order: 5) { Scale = default };
        game.Pie.IsVisible = false;
        Alongside(face.ScaleTo(1.2f * Wide / face.Width, 0.4f, ease: Ease.Back));
        await fox.Sneeze();
        Fly(face);
        game.Pipkin.Hop(160, 0.5f);
        game.Pipkin.Cheer(3);
        await After(0.6f);
        fox.Cheer(3);
        face.WhenTouched = () =>
        {
            Play(Effects.Sneeze);
            face.Squash(0.25f, 0.6f);
            Fly(mess.Exists(cheese => cheese.Parent == fox) ? face : fox);
        };
    }

    /// <summary>It fits everybody.</summary>
    void Fly(Thing to)
    {
        foreach (var cheese in mess)
        {
            cheese.PutOn(to);
            cheese.Order = 3;
            cheese.ScaleTo(1, 0.5f);
            cheese.JumpTo(Vector2.Zero, 60, 0.5f);
        }
        Play(Effects.ButterPlop, delay: 0.5f);
    }

    /// <summary>Bite by bite, each on its thread.</summary>
    public sealed class Threads(GiantFox giant, Nibbling pizza) : Tasting
    {
        public override bool IsOver => pizza.IsOver;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => pizza.Nearest(place);
        public override Thing? Take(Vector2 touched) => pizza.Take(touched);

        public override async Task Give(Character friend, Vector2? near)
        {
            if (pizza.Take(near ?? giant.pizza.Place) is not { } piece) return;
            var thread = new CheeseThread(giant.game, Layers.Controls - 2, () => piece.Place);
            Alongside(Snap());
            await friend.Taste(piece);

            async Task Snap()
            {
                await After(0.45f);
                await thread.Snap(giant.game.Guest.Mouth);
                giant.Splash();
            }
        }
    }
}
