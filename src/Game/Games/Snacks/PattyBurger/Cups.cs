namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Cups upside down, and under each is a sauce. Whatever the child lifts lands on Pipkin's hat, and at last all of them do.</summary>
sealed class Cups
{
    const float Wide = 170, Worn = 148, Step = 34;
    readonly Character magician;
    readonly List<Image> cups;
    int worn;

    public Cups(Tray tray, Palette[] colours, Character magician)
    {
        this.magician = magician;
        cups = [.. tray.Choices.Zip(colours, (choice, colour) =>
            new Image(tray, Pictures.TrickCup.Recoloured(Palette.Red, colour), choice.Middle.X, choice.Middle.Y + 6, Wide, order: 2) { LetsPressesThrough = true })];
    }

    public IReadOnlyList<Image> All => cups;

    public async Task Lift(int number)
    {
        var cup = cups[number];
        if (cup.Parent == magician) return;
        var place = new Vector2(0, 205 + Step * worn++);
        cup.PutOn(magician);
        cup.Order = 5 + worn;
        cup.Play(Effects.ToasterPop);
        cup.ScaleTo(Worn / Wide, 0.4f);
        await cup.JumpTo(place, 160, 0.45f, turn: 360);
        cup.Turn = 0;
        cup.Play(Effects.Castanet, speed: 0.8f + 0.15f * worn);
        magician.Squash(0.05f * worn);
        foreach (var other in cups) if (other.Parent == magician) other.Wobble(5 * worn, 0.8f);
    }

    /// <summary>The show goes on, and he has to carry them.</summary>
    public Task LiftAll() => InARow(Enumerable.Range(0, cups.Count), 0.12f, number => Alongside(Lift(number)));
}
