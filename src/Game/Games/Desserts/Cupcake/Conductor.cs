namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The customer conducts with the baguette from her shopping bag, and bows to everybody.</summary>
public sealed class Conductor
{
    static readonly Vector2 held = new(-190, -70);       // beside her face
    readonly Character customer;
    readonly Particles song;
    int beats;

    public Conductor(Character customer)
    {
        this.customer = customer;
        _ = new Image(customer.Left.Paw, Pictures.Baguette, 0, 55, 190, order: -1) { Turn = -12 };
        customer.Left.Lift(held.X, held.Y);
        song = new(customer, Melody.Notes with { Direction = 160, Speed = (380, 480) }, -70, -60, order: 2);
    }

    /// <summary>One stroke of the baguette, and one note along with it.</summary>
    public void Beat()
    {
        customer.OpenMouth(0.25f);
        customer.Left.Go(false, (beats++ % 2 == 0 ? new(-240, -110) : new(-205, -20), 0.12f), (held, 0.15f));
    }

    /// <summary>What she has eaten sings on: she can't help opening her mouth.</summary>
    public async Task SingInside()
    {
        foreach (var note in Melody.Tune.Take(7).OfType<int>()) await SingOne(note);
        customer.Cheer();
    }

    /// <summary>One note of it slips out.</summary>
    public async Task SingOne(int note)
    {
        Beat();
        customer.Scene.PlayNote(Effects.La, note);
        song.Burst(1);
        Alongside(customer.Squash(-0.05f, 0.35f));
        await After(0.32f);
    }

    /// <summary>In a queue one doesn't conduct: somebody would have the baguette in his ear.</summary>
    public void Rest() => customer.Left.Lift(0, 0, part: 0);

    public Task Bow() => customer.Bow();

    public async Task Enter()
    {
        await customer.Enter();
        await customer.Bow();
    }
}
