namespace Pipkin.Kit;

/// <summary>Food that loses a bite wherever the child touches it.</summary>
public abstract class Edible : Thing
{
    const float Mouth = 72, Heap = 70;
    readonly Bites bites;

    protected Edible(Thing parent, float x = 0, float y = 0, int order = 1) : base(parent, x, y, order) =>
        bites = new(this, 0, 0, Mouth, order: 0);

    /// <summary>Whatever lies on this can be bitten off.</summary>
    protected Thing Flesh => bites;

    /// <summary>The child eats. After some bites it may have all of it again, or go on.</summary>
    /// <param name="each">Who eats along.</param>
    public async Task Eaten(Action each, int enough = 5)
    {
        for (var count = 0; count < enough; count++)
        {
            await this.Pressed().Saying(Voices.TasteIt).Quietly(count > 0);
            Bite(each);
        }
        var again = new Image(Parent!, Interface.ButtonReplay, 480, -420, 150, Layers.Controls) { IsVisible = false };
        Allow(this.Pressed().TakesBack(), () => Bite(each));
        Allow(again.Pressed().TakesBack(), Heal);
        await again.PopUp();
    }

    /// <summary>All of it is there again.</summary>
    public void Heal()
    {
        bites.Heal();
        Scene.Speaker.Play(Effects.Pop);
        Alongside(this.Squash(0.2f));
    }

    // From the top down: what is below holds up the rest.
    void Bite(Action each)
    {
        if (bites.Uppermost(Scene.Loop.Pointer.Place) is not { } place) return;
        bites.Bite(place);
        each();
    }

    // What lies on it reaches higher.
    protected override bool Shows(Vector2 local, float margin) =>
        MathF.Abs(local.X) < Extent.X + margin && local.Y > -Extent.Y - margin && local.Y < Extent.Y + Heap + margin;
}
