/*
 * Runs the step in which six sprouts are poured into a tulip and then stirred. Steps sets
 * everything up, then takes the sprouts in whatever order they are chosen: each opens a petal, and
 * Water raises that sprout's own layer in the bowl. The counters opened and layers go up by one
 * per sprout and settle which petal and which level come next. When all six are done they wither,
 * and the progress of the stirring also drives the bees.
 */
namespace Pipkin.Games.Meals.Salad;

/// <summary>In a greenhouse everything grows. Six sprouts stand round a great tulip, and whichever the finger stays on shoots up, bends over it and rains into it.</summary>
sealed class Dressing : Panel<SaladGame>
{
    static readonly Spray rain = new(Interface.WaterDrop)
    {
        Width = (52, 40), Life = (0.4f, 0.6f), Speed = (60, 260), Direction = -90, Spread = 70, Gravity = 1500, Spin = 0, IsUpright = true, Area = new(40, 10),
    };
    /// <summary>As near as a giraffe has room.</summary>
    static readonly View near = new(-230, new(1.3f), 1.15f);
    /// <summary>Nobody stirs a flower better.</summary>
    static readonly MixingTool bee = MixingTool.Whisk with { Picture = Pictures.Bee, Running = Pictures.BeeWhirring, Width = 230, Lies = 0 };
    readonly Vessel bowl;
    readonly Particles shower;
    readonly Image[] petals;
    int layers, opened;                              // opened: petals, one with each touch

    public Dressing(SaladGame game) : base(game)
    {
        bowl = new(this, SaladGame.Tulip, 0, -165, 800);
        shower = new(bowl.Inside, rain, order: 900);
        // Outer pairs lean further, are shorter and get the higher order: leans 72, 47 and 22,
        // heights 600, 690 and 780, orders -4, -5 and -6.
        petals = [.. from pair in Enumerable.Range(0, 3) from side in (int[])[-1, 1] select Petal(side * (72 - 25 * pair), 600 + 90 * pair, order: -4 - pair)];
    }

    /// <summary>Out of the foot of the tulip.</summary>
    Image Petal(float lean, float high, int order)
    {
        // The root sits at the foot and carries the lean, and the petal's middle lies half its
        // height above, so it tilts about its lower end.
        var root = new Thing(bowl, 0, -0.3f * bowl.Width, order) { Turn = -lean, LetsPressesThrough = true };
        return new(root, Pictures.Petal, 0, high / 2, high * Pictures.Petal.Size.X / Pictures.Petal.Size.Y) { IsVisible = false };
    }

    protected override async Task Steps()
    {
        const float breath = 0.45f;
        Sprout[] six =
        [
            new(this, Ingredient.Oil, Palette.Lettuce, -535, -225, new(-85, 345)), new(this, Ingredient.MeltedButter, Palette.Butter, 535, -225, new(85, 345)),
            new(this, Ingredient.Mustard, Palette.Orange, -835, -250, new(-300, 345)), new(this, Ingredient.Vinegar, Palette.Berry, 835, -250, new(300, 345)),
            new(this, Ingredient.Salt, Palette.White, -685, -425, new(-195, 420)), new(this, Ingredient.Pepper, Palette.Plum, 685, -425, new(195, 420)),
        ];
        Dictionary<Sprout, Content> colours = six.ToDictionary(static sprout => sprout, sprout => bowl.Fill(sprout.Colour));
        var bees = new Bees(bowl);
        var mixing = new Mixing(this, bee, bowl, 0, 60, bowl.Fill(Palette.Honey), bowl.Fill(Palette.Butter))
        {
            Splash = Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Butter),
            Drive = async show => await bowl.HeldFor(2, filling: part => { show(part); bees.Haste = part; }, round: new(0.01f)).Saying(Voices.MixIt),
        };
        ComeLater([bowl, bees, .. six]);
        Stand(pipkin: -790, guest: 790);
        Alongside(Game.Guest.Enter());
        Alongside(InARow(six, 0.04f, static sprout => sprout.PopUp()));
        await bowl.Enter();
        // A press, a hold of 0.45 seconds or a sprout meant for the bowl will do, and only the
        // hold reports its progress to Grow.
        await Each(six, left => Any(OneOf(left).Pressed(), Any(OneOf(left).HeldFor(breath, filling: Grow), OneOf(left).MeantBy(bowl)).TakesBack())
            .Saying(left[0].Ingredient.Name).ShownAtOnce(left.Count == six.Length), async sprout =>
            {
                // The counter goes up before the first await, so no two sprouts share a petal, and
                // six petals are enough for six sprouts.
                Alongside(petals[opened++].PopUp());
                await sprout.Blossom();
                await Water(sprout, colours[sprout]);
                // Not awaited, so this sprout is done without waiting for the sneeze.
                if (sprout.Ingredient == Ingredient.Pepper) Alongside(Sneeze(six));
            });
        foreach (var sprout in six) sprout.Wither();
        Look(near);
        Alongside(bees.PopUp());
        await mixing.Tool.PopUp();
        await mixing.Mix();
        mixing.Tool.Leave();
        await Next(bowl);

        // Does nothing unless the pointer holds a sprout. Even a full hold passes on only 0.8.
        void Grow(float part) => (Game.Loop.Pointer.Held as Sprout)?.Grow(0.8f * part);
    }

    /// <summary>Each layer lies behind those below it.</summary>
    async Task Water(Sprout sprout, Content layer)
    {
        const int gushes = 4;
        // Reads layers before the next line raises it: 0 to 5 give levels from 0.2 to 0.95, so the
        // third sprout gets 0.2 + 0.75 * 2 / 5 = 0.5. The rise is awaited only at the end, so it
        // runs while the drops fall.
        var rising = layer.Rise(0.3f, to: float.Lerp(0.2f, 0.95f, layers / 5f));
        layer.Order = -++layers;
        Play(Effects.PourWater, volume: 0.5f);
        for (var gush = 0; gush < gushes; gush++)
        {
            // The mouth is asked for anew with each gush, and turned into the coordinates of the
            // bowl's inside, where the shower hangs.
            shower.Burst(7, bowl.Inside.ToLocal(sprout.Mouth), Interface.WaterDrop.Recoloured(Palette.Sky, sprout.Colour));
            await After(0.07f);
        }
        sprout.Nod();
        Game.Celebration.Burst(bowl.Place, 8);
        await rising;
    }

    /// <summary>Pepper has blossomed, and a giraffe has a fine nose.</summary>
    async Task Sneeze(IEnumerable<Sprout> all)
    {
        await Game.Sneeze();
        foreach (var sprout in all) sprout.Wobble(14, 0.7f);
    }
}
