namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>No knife: what is thrown past the cat is in pieces before it lands. One ring of the onion is just right for her eye.</summary>
sealed class Cutting : Panel
{
    static readonly Vector2 eye = new(54, 4);
    readonly Vessel Bowl;
    readonly Choppable Tomato, Onion, Cucumber, Pepper;

    public Cutting(PastaGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlTeal, -80, -235, 540);
        Tomato = Lay(0, Vegetables.Tomato, Vegetables.TomatoChopped, -790, 180);
        Onion = Lay(1, Vegetables.Onion, Vegetables.OnionChopped, -550, 170);
        Cucumber = Lay(2, Vegetables.Cucumber, Vegetables.CucumberChopped, 430, 290);
        Pepper = Lay(3, Vegetables.CapsicumYellow, Vegetables.CapsicumYellowChopped, 740, 180);
        Wait(Bowl, Tomato, Onion, Cucumber, Pepper);
    }

    Choppable Lay(int number, Picture whole, Picture pieces, float x, float width) =>
        new(this, whole, pieces, Bowl, (number, 4), x, -330, width, slices: 115, heap: 30) { Helper = Slash };

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Game.Guest.SlideTo(x: 330));
        await Enter(Bowl, Tomato, Onion, Cucumber, Pepper);
        await Each([Tomato, Onion, Cucumber], static left => OneOf(left).Pressed().Saying(Voices.CutIt), async vegetable =>
        {
            await vegetable.FallApart();
            if (vegetable == Onion) await GiveMonocle();
        });
        await Pepper.FallApart();                         // once she has begun, nothing is safe from her
        Cheer(Bowl);
        await Next();
    }

    async Task Slash(Vector2 place)
    {
        var arm = Game.Guest.ArmTowards(place);
        Game.Guest.OpenMouth(0.8f);
        await arm.Poke(place + new Vector2(60, 60));
        await After(0.15f);
        Game.Play(Effects.Slice);
        var marks = new Image(this, Pictures.ClawMarks, width: 260, order: Layers.Controls) { Position = ToLocal(place), LetsPressesThrough = true, Scale = new(0.6f) };
        Alongside(marks.ScaleTo(1.1f, 0.15f));
        Alongside(arm.DrawBack(0.2f));
        await marks.FadeTo(0, 0.25f, delay: 0.2f);
        marks.Remove();
    }

    async Task GiveMonocle()
    {
        var cat = Game.Guest;
        var ring = new Image(cat, Vegetables.OnionRing, width: 96, order: 2) { Position = cat.ToLocal(Bowl.Place), LetsPressesThrough = true, IsOnTop = true };
        Alongside(ring.TurnTo(-400, 0.8f));
        await ring.JumpTo(eye, 200, 0.8f);
        ring.IsOnTop = false;
        Game.Play(Effects.Boing);
        cat.Cheer();
    }
}
