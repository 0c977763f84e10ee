namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Pipkin, the crocodile and the plant behind the chopping board, and what each cut does to them.</summary>
sealed class Audience(MacaroniGame game)
{
    static readonly Vector2[] eyes = [new(-59, 84), new(59, 84)];
    readonly Character crocodile = game.Guest;
    readonly Goggles goggles = game.Goggles;
    readonly Tears ours = new(game.Pipkin), his = new(game.Guest);
    readonly List<Image> slices = [];

    /// <summary>Tears water the plant. Crocodile tears can't get out, until the third cut is too much for his goggles.</summary>
    public async Task Cry(int cut)
    {
        if (cut == 1) goggles.PullDown();
        game.Pipkin.Cheer(2.2f);
        Alongside(ours.Flow(0.8f));
        game.Plant.Grow(cut / 3f);
        if (cut < 3)
        {
            goggles.Level = cut / 2f;
            if (cut == 2) crocodile.OpenMouth(2);
            return;
        }
        goggles.Overflow();
        crocodile.Cheer(2);
        Alongside(his.Flow(0.7f));
        await game.Plant.Bloom();
    }

    /// <summary>A slice for each eye, and one for the mouth.</summary>
    public async Task Cool(int cut)
    {
        var slice = new Image(crocodile, Pictures.CucumberRing, width: 112, order: 1) { Position = crocodile.ToLocal(new(0, -150)), LetsPressesThrough = true };
        if (cut > eyes.Length)
        {
            foreach (var old in slices) old.FadeTo(0, delay: 1.2f);
            await crocodile.Eat(slice);
            return;
        }
        slices.Add(slice);
        slice.IsOnTop = true;
        await slice.JumpTo(eyes[cut - 1], 160, 0.6f);
        slice.IsOnTop = false;
        game.Play(Effects.ButterPlop);
        slice.Squash(0.3f);
        game.Play(Effects.Sigh);
    }

    /// <summary>Goggles are good for something after all.</summary>
    public async Task Splash(int cut)
    {
        if (cut == 1) goggles.PullDown();
        await goggles.Splatter(cut - 1);
        crocodile.Cheer();
        if (cut == 1) return;
        await After(0.5f);
        goggles.PushUp();
    }
}
