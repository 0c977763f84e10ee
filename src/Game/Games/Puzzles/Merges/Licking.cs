namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// The cone leans over to whoever wants some, and a tongue runs over it: slurp, a scoop is gone. What isn't ice is eaten after that. On whose tongue it
/// stands already, into his mouth it slides, head first, and he takes its colour.
/// </summary>
/// <param name="ices">From below, all on one cone.</param>
/// <param name="rest">How that is eaten.</param>
sealed class Licking(Image[] ices, Dictionary<Character, SoftTongue> tongues, Func<Picture, Palette> flavour, Func<Tasting> rest) : Tasting
{
    const float Lean = 32, Slide = 98;
    readonly Stack<Image> left = new(ices);
    readonly Thing cone = ices[0].Parent!;
    Tasting? after;
    bool isBusy;

    public override bool ComesInPieces => left.Count == 0;
    public override bool IsOver => after?.IsOver == true;

    public override async Task Give(Character friend, Vector2? near)
    {
        while (isBusy) await Until(() => !isBusy);
        if (left.TryPeek(out var ice)) await Lick(ice, friend);
        else await (after ??= rest()).Give(friend, near);
    }

    async Task Lick(Image ice, Character friend)
    {
        isBusy = true;
        var tongue = tongues.GetValueOrDefault(friend);
        var (home, turn) = (cone.Position, (tongue is null ? Slide : Lean) * -MathF.Sign(friend.Place.X - cone.Place.X));
        var tip = Vector2.Transform(ice.Position + new Vector2(0, 0.3f * ice.Height * ice.Scale.Y), Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));
        friend.OpenMouth(0.8f);
        cone.TurnTo(turn, 0.2f);
        await cone.MoveTo(cone.Parent!.ToLocal(friend.Mouth) - new Vector2(0, 70) - tip, 0.2f);
        if (tongue is null) friend.Faces = IceCreamMerge.WithTongue(Faces.Panda.Dyed(Palette.White, flavour(ice.Picture)));
        else tongue.Taste(flavour(ice.Picture));
        cone.Play(Effects.Slurp, speed: 1.3f);
        if (tongue is not null) await tongue.Reach(1, 0.1f);
        await ice.ScaleTo(0, 0.15f);
        left.Pop().IsVisible = false;
        tongue?.Reach(0, 0.15f);
        cone.TurnTo(0, 0.2f);
        await cone.MoveTo(home, 0.2f);
        isBusy = false;
        friend.Thank();
    }
}
