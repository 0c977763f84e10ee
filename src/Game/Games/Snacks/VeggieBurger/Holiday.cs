namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>What the rabbit needs for hers: a cool slice on each eye, and a parasol.</summary>
sealed class Holiday(Character rabbit)
{
    static readonly Vector2[] eyes = [new(-56, 4), new(56, 4)];
    readonly List<Image> slices = [];

    /// <summary>The first two slices of the cucumber are hers.</summary>
    public async Task Cool(Vector2 from)
    {
        if (slices.Count == eyes.Length) return;
        var slice = new Image(rabbit, Vegetables.CucumberSlice, width: 104, order: 2) { Position = rabbit.ToLocal(from), LetsPressesThrough = true, IsOnTop = true };
        slices.Add(slice);
        Alongside(slice.TurnTo(-370, 0.7f));
        await slice.JumpTo(eyes[slices.Count - 1], 180, 0.7f);
        slice.IsOnTop = false;
        rabbit.Scene.Speaker.Play(Effects.ButterPlop);
        Alongside(slice.Squash(0.3f));
        rabbit.Scene.Speaker.Play(Effects.Sigh);
    }

    public async Task OpenParasol()
    {
        var parasol = new Image(rabbit, Sweets.PaperUmbrellaPink, 130, 100, 400, order: -1) { Turn = -14, IsVisible = false };
        await parasol.PopUp();
    }

    /// <summary>She pushes them up and looks at that.</summary>
    public async Task LookAt(Thing sight)
    {
        foreach (var (i, slice) in slices.Index()) Alongside(slice.MoveTo(eyes[i] + new Vector2(0, 88), 0.4f, ease: Ease.Back));
        rabbit.Stares = sight.Place;
        rabbit.OpenMouth(0.8f);
        await After(0.8f);
    }
}
