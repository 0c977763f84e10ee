namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Tomato, onion, cucumber and pepper are cut. One ring of the onion is just right for the cat's eye.</summary>
sealed class Cutting(PastaGame game) : SlicingTable(game, Cuttable.Tomato.Diced(Vegetables.TomatoChopped), onion,
    Cuttable.Cucumber.Diced(Vegetables.CucumberChopped), Cuttable.Capsicum.Diced(Vegetables.CapsicumYellowChopped))
{
    static readonly Cuttable onion = Cuttable.Onion.Diced(Vegetables.OnionChopped);
    static readonly Vector2 eye = new(54, 4);
    bool hasMonocle;

    protected override async Task Steps()
    {
        Alongside(Game.Guest.SlideTo(x: 390));
        await base.Steps();
    }

    protected override void Sliced(Food food)
    {
        if (hasMonocle || food.Looks != onion.Looks) return;
        hasMonocle = true;
        Alongside(GiveMonocle(food.Place));
    }

    async Task GiveMonocle(Vector2 from)
    {
        var cat = Game.Guest;
        var ring = new Image(cat, Vegetables.OnionRing, width: 96, order: 2) { Position = cat.ToLocal(from), LetsPressesThrough = true, IsOnTop = true };
        Alongside(ring.TurnTo(-400, 0.8f));
        await ring.JumpTo(eye, 200, 0.8f);
        ring.IsOnTop = false;
        Game.Play(Effects.Boing);
        cat.Cheer();
    }
}
