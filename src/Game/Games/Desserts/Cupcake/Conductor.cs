namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The customer conducts with the baguette from her shopping bag, and bows to everybody. It makes her hungry: from table to table her baton is shorter.</summary>
public sealed class Conductor
{
    static readonly Vector2 held = new(-190, -70);       // beside her face
    static readonly Picture[] looks = [Pictures.Baguette, Pictures.BaguetteBitten, Pictures.BaguetteEnd];
    readonly Character customer;
    readonly Image baguette;
    readonly Particles song, crumbs;
    int beats, bites;

    public Conductor(Character customer)
    {
        this.customer = customer;
        baguette = new(customer.Left.Paw, looks[0], 0, 55, 190, order: -1) { Turn = -12 };
        customer.Left.Lift(held.X, held.Y);
        crumbs = new(customer, Sprays.Crumbs, 0, -90, order: 3);
        song = new(customer, Melody.Notes with { Direction = 160, Speed = (380, 480) }, -70, -60, order: 2);
    }

    /// <summary>Where her paw is between two strokes.</summary>
    Vector2 Ready => baguette.IsVisible ? held : customer.Left.Resting;

    /// <summary>One stroke of the baguette, or of her bare paw.</summary>
    public void Beat()
    {
        customer.OpenMouth(0.25f);
        customer.Left.Go(false, (beats++ % 2 == 0 ? new(-240, -110) : new(-205, -20), 0.12f), (Ready, 0.15f));
    }

    /// <summary>Nobody is looking: crunch!</summary>
    public async Task Nibble()
    {
        await customer.Left.Raise(-130, -130, 0.4f);
        bites++;
        if (bites < looks.Length) baguette.Picture = looks[bites];
        else baguette.IsVisible = false;
        customer.Play(Effects.BiteCrunchy);
        crumbs.Burst(8);
        Alongside(customer.Left.Raise(Ready.X, Ready.Y, 0.4f));
        await customer.Munch();
    }

    /// <summary>One note of what she has eaten slips out.</summary>
    public async Task SingOne(int note)
    {
        customer.OpenMouth(0.25f);
        customer.Scene.PlayNote(Effects.La, note);
        song.Burst(1);
        customer.Squash(-0.05f, 0.35f);
        await After(0.32f);
    }

    /// <summary>Her paw is below what she eats, and higher after each bite.</summary>
    public Task Hold(int bites) => customer.Left.Raise(-62, -185 + 30 * bites, 0.3f);

    public async Task Enter()
    {
        await customer.Enter();
        await customer.Bow();
    }
}
