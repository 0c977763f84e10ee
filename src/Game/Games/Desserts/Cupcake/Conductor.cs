namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Pipkin conducts with a baguette. An opera singer breathes in deeply before each table, and his baton with it: it comes back shorter each time.</summary>
public sealed class Conductor
{
    static readonly Vector2 held = new(-175, -70);       // beside his face
    static readonly Picture[] looks = [Pictures.Baguette, Pictures.BaguetteBitten, Pictures.BaguetteEnd];
    readonly Character pipkin, singer;
    readonly Image baguette;
    readonly Particles song, crumbs, powder;
    int beats, bites;

    public Conductor(Character pipkin, Character singer)
    {
        (this.pipkin, this.singer) = (pipkin, singer);
        baguette = new(pipkin.Left.Paw, looks[0], 0, 85, 290, order: -1) { Turn = -12, LetsPressesThrough = true };
        pipkin.Left.Lift(held.X, held.Y);
        powder = new(pipkin, Sprays.Cloud(Pantry.FlourPuff) with { Width = (40, 150), Area = new(90, 20) }, 0, 165, order: 8);
        crumbs = new(singer, Sprays.Crumbs, 0, -90, order: 3);
        song = new(singer, Melody.Notes with { Direction = 160, Speed = (380, 480) }, -70, -60, order: 2);
    }

    /// <summary>Where his paw is between two strokes.</summary>
    Vector2 Ready => bites < looks.Length ? held : pipkin.Left.Resting;

    /// <summary>One stroke of the baguette, or of his bare paw, and she sings. It is hard work, and his wig dusts.</summary>
    public void Beat()
    {
        powder.Burst(2);
        singer.OpenMouth(0.25f);
        pipkin.Left.Go(false, (beats++ % 2 == 0 ? new(-225, -110) : new(-190, -20), 0.12f), (Ready, 0.15f));
    }

    /// <summary>So much air! Whatever isn't held fast is in her mouth. Crunch!</summary>
    public async Task Breathe()
    {
        var (place, turn) = (baguette.Position, baguette.Turn);
        singer.Play(Effects.DeepBreath);
        singer.OpenMouth(1);
        singer.Grow(0.15f, 1);
        pipkin.Glance(singer.Mouth, 2);
        await baguette.Shake(12, 0.4f);
        baguette.PutOn(singer);
        baguette.Order = 4;
        await baguette.MoveTo(singer.ToLocal(singer.Mouth), 0.25f, ease: Ease.In);
        singer.Play(Effects.BiteCrunchy);
        crumbs.Burst(12);
        bites++;
        baguette.PutOn(pipkin.Left.Paw);
        (baguette.IsVisible, baguette.Order) = (bites < looks.Length, -1);
        if (baguette.IsVisible)
        {
            baguette.Picture = looks[bites];
            baguette.JumpTo(place, 160, 0.4f, turn: turn);
        }
        else Alongside(pipkin.Left.DrawBack());
        await singer.Munch();
    }

    /// <summary>One note of what she has eaten slips out.</summary>
    public async Task SingOne(int note)
    {
        singer.OpenMouth(0.25f);
        singer.Scene.PlayNote(Effects.La, note);
        song.Burst(1);
        singer.Squash(-0.05f, 0.35f);
        await After(0.32f);
    }

    /// <summary>Her paw is below what she eats, and higher after each bite.</summary>
    public Task Hold(int bites) => singer.Left.Raise(-62, -185 + 30 * bites, 0.3f);

    public async Task Enter()
    {
        await singer.Enter();
        await singer.Bow();
    }
}
