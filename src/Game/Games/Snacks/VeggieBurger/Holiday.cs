namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>What somebody needs for it: a cool slice on each eye, and a parasol.</summary>
sealed class Holiday(Character friend, float eyesApart = 56, float eyesHigh = 4)
{
    readonly Vector2[] eyes = [new(-eyesApart, eyesHigh), new(eyesApart, eyesHigh)];
    readonly List<Image> slices = [];

    /// <summary>The first two slices of the cucumber are for the eyes.</summary>
    public async Task Cool(Vector2 from)
    {
        if (slices.Count == eyes.Length) return;
        var slice = new Image(friend, Vegetables.CucumberSlice, width: 104, order: 1) { Position = friend.ToLocal(from), LetsPressesThrough = true, IsOnTop = true };
        slices.Add(slice);
        slice.TurnTo(-370, 0.7f);
        await slice.JumpTo(eyes[slices.Count - 1], 180, 0.7f);
        slice.IsOnTop = false;
        friend.Play(Effects.ButterPlop);
        slice.Squash(0.3f);
        friend.Play(Effects.Sigh);
    }

    /// <summary>Curious all the same: both slices jump up to the forehead. Flap, they are down again.</summary>
    public async Task Peek(Vector2 sight)
    {
        await Until(() => !slices.Exists(static slice => slice.IsJumping));
        friend.Glance(sight);
        friend.OpenMouth(1);
        if (slices.Count == 0) return;
        foreach (var (i, slice) in slices.Index()) slice.MoveTo(eyes[i] + new Vector2(0, 92), 0.12f);
        friend.Play(Effects.Squeak);
        await After(0.9f);
        foreach (var (i, slice) in slices.Index()) slice.MoveTo(eyes[i], 0.12f);
        friend.Play(Effects.ButterPlop);
    }

    /// <summary>From now on there is too much to be seen. And cucumber is cucumber.</summary>
    public async Task Eat()
    {
        await Until(() => !slices.Exists(static slice => slice.IsJumping));
        Image[] eaten = [.. slices];
        slices.Clear();
        foreach (var slice in eaten) await friend.Swallow(slice, height: 90, seconds: 0.4f);
        await friend.Munch();
    }

    public async Task OpenParasol()
    {
        var parasol = new Image(friend, Sweets.PaperUmbrellaPink, 75, 110, 400, order: -1) { Turn = -14, IsVisible = false };
        await parasol.PopUp();
    }
}
