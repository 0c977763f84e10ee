namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>A table with hooves, a mane and a tail. Whatever stands on its panel trots in with it.</summary>
sealed class Pony : Thing
{
    const float Away = 2100, High = 228, Beat = 0.2f, HeadWide = 250;
    readonly Image head;
    readonly Thing tail;
    readonly Image[] legs;
    readonly Particles crumbs, hearts;

    public Pony(Panel panel, Palette cloth) : base(panel, order: -20)
    {
        var leg = Pictures.PonyLeg.Recoloured(Palette.Pink, cloth);
        legs = [.. ((float[])[-770, -560, 560, 770]).Select(x => new Image(this, leg, x, -600, 110, order: -2) { IsFixed = true })];
        head = new(this, Head(cloth), 765, 70, HeadWide, order: -1);
        tail = new(this, -805, -110, order: -1);
        _ = new Image(tail, Pictures.PonyTail.Recoloured(Palette.Pink, cloth), -35, 130, 240);
        _ = new Image(this, Pictures.PonyTable.Recoloured(Palette.Pink, cloth), 0, -210, 1920) { IsFixed = true };
        crumbs = new(this, Sprays.Crumbs, order: 1);
        hearts = new(this, Sprays.Hearts, order: 1);
    }

    public static Picture Head(Palette cloth) => Pictures.PonyHead.Recoloured(Palette.Pink, cloth);
    public Vector2 Mouth => head.ToScene(0.36f * HeadWide, 0.12f * HeadWide);

    /// <summary>Comes with all that it carries, kneels down, and turns its head to the child.</summary>
    public async Task TrotIn()
    {
        var table = Parent!;
        table.Position = new(-Away, High);
        Alongside(Trot(8));
        await table.MoveTo(0, High, 8 * Beat);
        Scene.Speaker.Play(Effects.NoseTrumpet, speed: 1.3f);
        Alongside(Look(-1));
        await table.MoveTo(0, 0, 0.35f, ease: Ease.Bounce);
    }

    /// <param name="side">-1 is back to the child.</param>
    async Task Look(int side)
    {
        const float narrow = 0.5f, seconds = 0.06f;  // a head has no thin side
        await head.ScaleTo(new Vector2(-side * narrow, 1), seconds, ease: Ease.In);
        head.Scale = new(side * narrow, 1);
        await head.ScaleTo(new Vector2(side, 1), seconds);
    }

    public async Task TrotOff()
    {
        Alongside(Look(1));
        Alongside(Trot(3));
        await Parent!.MoveTo(Away, High, 3 * Beat, ease: Ease.In);
    }

    /// <summary>It is proud of its mane and its tail, and shows them to whoever touches one of them.</summary>
    public Standing AnswersTouches() => Allow(Any(head.Pressed(), tail.Pressed()).TakesBack(), () =>
    {
        Scene.Speaker.Play(Effects.NoseTrumpet, speed: 1.6f);
        Alongside(head.Wobble(12, 0.8f));
        Alongside(tail.Wobble(18, 0.8f));
    });

    /// <summary>It has got some sugar.</summary>
    public void Crunch()
    {
        Scene.Speaker.Play(Effects.BiteCrunchy);
        crumbs.Burst(8, crumbs.ToLocal(Mouth));
        hearts.Burst(6, hearts.ToLocal(Mouth));
        head.Wobble(8, 0.8f);
    }

    // Its legs swing crosswise, and everything on its back rattles.
    async Task Trot(int steps)
    {
        for (var step = 0; step < steps; step++)
        {
            Scene.Speaker.Play(Effects.KnockOnce, speed: step % 2 == 0 ? 1.5f : 1.2f);
            Alongside(Parent!.Hop(40, Beat));
            Alongside(head.Wobble(5, Beat));
            for (var i = 0; i < legs.Length; i++) Alongside(legs[i].TurnTo((step + i) % 2 == 0 ? 26 : -26, Beat));
            foreach (var thing in Parent.Children) if (thing is Item or Vessel or Machine) Alongside(thing.Squash(0.05f, Beat));
            await After(Beat);
        }
        foreach (var leg in legs) Alongside(leg.TurnTo(0, Beat));
    }
}
