namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>A mill as high as the room. Pancakes hang on two of its sails, and friends on the others, in sacks. With each ride it goes faster.</summary>
sealed class GreatMill : Thing
{
    const float Arm = 350, First = 30, Calm = -14, Rider = 0.62f, Load = 0.8f;       // so small that nothing touches what hangs on the next sail
    static readonly Vector2 hub = new(0, 66), seat = new(0, 5);
    readonly Image sails;
    readonly Gondola[] gondolas;
    float pace = Calm;
    int rides, riding;

    public GreatMill(Game game) : base(game)
    {
        (IsVisible, IsFixed) = (false, true);
        _ = new Item(this, Pictures.MillTower, 0, -200, 700) { IsLoose = false };
        sails = new(this, Pictures.MillSails, hub.X, hub.Y, Arm / 0.46f, order: 1);
        gondolas = [.. Enumerable.Range(0, 4).Select(i => new Gondola(this, order: 2 + i % 2))];
        foreach (var gondola in new[] { gondolas[0], gondolas[2] })
        {
            gondola.Scale = new(Load);
            _ = new Image(gondola, Pictures.Swing, 0, -120, 440);
            for (var i = 0; i < 3; i++) _ = new Image(gondola, Sweets.PancakeBaked, 0, -185 + 40 * i, 390 - 25 * i, order: 1 + i);
            _ = new Image(gondola, Sauce.Sweet[2].Puddle, 0, -78, 270, order: 5);
            _ = new Image(gondola, Sweets.CreamSwirlPink, 0, -10, 130, order: 6);
            _ = new Image(gondola, Sweets.Strawberry, 0, 55, 68, order: 7);
        }
    }

    /// <summary>Everybody has a place.</summary>
    public async Task TakeOn(Character friend, int number)
    {
        friend.PutOn(gondolas[2 * number + 1]);
        friend.IsOnItsFeet = false;
        foreach (var part in Gondola.Sack(friend)) Alongside(part.PopUp());
        friend.ScaleTo(Rider, 0.5f);
        await friend.JumpTo(seat, 120, 0.5f);
        Play(Effects.DropSoft);
        friend.IsOnItsFeet = true;
    }

    /// <summary>Once round, with a shout.</summary>
    public async Task Ride(Character friend)
    {
        var from = sails.Turn;
        Play(Effects.Lever);
        pace = MathF.Min(pace, -230 - 25 * ++rides);
        riding++;
        friend.OpenMouth(1.4f);
        Play(Effects.Whee, speed: 0.9f + 0.05f * rides);
        await Until(() => sails.Turn < from - 360);
        if (--riding == 0) pace = Calm;
    }

    /// <summary>It has got a face as well.</summary>
    public async Task Smile()
    {
        var face = new Image(this, Sweets.PancakeBaked, hub.X, 900, 470, order: 4) { Scale = new(Load) };         // before all that goes round it
        _ = new Image(face, Pictures.SmilingSyrup, 0, 12, 300, order: 1) { LetsPressesThrough = true };
        _ = new Image(face, Sweets.CreamSwirlPink, 0, 122, 150, order: 2);
        _ = new Image(face, Sweets.Strawberry, 0, 197, 75, order: 3);
        await face.MoveTo(hub, 0.5f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await face.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        sails.Turn += pace * seconds;
        for (var i = 0; i < gondolas.Length; i++) gondolas[i].Hang(hub, Arm, sails.Turn + First + 90 * i);
    }
}
