namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Six shy guests. Whichever two the child brings together get married at once, and go off in the coach.</summary>
sealed class Pairing : Panel
{
    const float Foot = -425, Altar = -440;
    readonly WeddingCakeGame game;
    readonly Vessel Coach;
    readonly Portion[] Guests;
    readonly List<Portion> Singles;
    readonly Belfry Bells;
    readonly Particles Hearts;
    readonly Mixing Mixing;
    float nextSigh;

    public Pairing(WeddingCakeGame game) : base(game)
    {
        this.game = game;
        Coach = new(this, WeddingCakeGame.Coach, 0, -205, 490);
        Guests =
        [
            Stand(Ingredient.Sugar, -815, 185), Stand(Ingredient.Egg, -630, 115), Stand(Ingredient.Oil, -455, 140),
            Stand(Ingredient.LittleMilk, 455, 145), Stand(Ingredient.Salt, 630, 125), Stand(Ingredient.Flour, 815, 215),
        ];
        Singles = [.. Guests];
        Bells = new(this, 0, apart: 85);
        Hearts = new(this, Sprays.Hearts with { Speed = (60, 150), Area = new(60, 20) }, order: 9);
        Mixing = new(this, MixingTool.HandMixer, Coach, 700, -290, Coach.Holds(Vessels.BowlFillHalfMixed), Coach.Holds(Vessels.BowlFillBatter));
        ComeLater([Coach, .. Guests]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Coach, x, Foot, width);

    protected override async Task Steps()
    {
        Stand(pipkin: -400);
        Game.Guest.Position = new(400, Game.Guest.Position.Y);
        Alongside(Game.Guest.Enter());
        await Enter([Coach, .. Guests]);
        var wedding = Task.CompletedTask;
        List<Task> journeys = [];
        while (Singles.Count > 0)
        {
            var guest = await Any(OneOf(Singles).DroppedOn([.. Singles, Coach]), OneOf(Singles).Pressed()).Saying(Voices.ChooseOne).Quietly(journeys.Count > 0);
            Portion[] couple = [.. new[] { guest, PartnerOf(guest) }.OrderBy(static guest => guest.Position.X)];
            Singles.RemoveAll(couple.Contains);
            wedding = Marry(couple, after: wedding);
            journeys.Add(HopIn(couple, after: wedding, Singles.Count == 0));
        }
        await wedding;
        Alongside(Mixing.Tool.Enter());
        await Task.WhenAll(journeys);
        Bells.Leave();
        await Mixing.Run(seconds: 3.5f);
        Cheer(Coach);
        await Next();
    }

    /// <summary>Whoever it was brought to. Who was only tapped takes heart, and runs to the nearest, and so does who would go off alone.</summary>
    Portion PartnerOf(Portion guest)
    {
        var others = Singles.Where(other => other != guest).OrderBy(other => Vector2.Distance(other.Position, guest.Position)).ToArray();
        return Array.Find(others, other => other.Visitors.Contains(guest)) ?? others[0];
    }

    /// <summary>In top hat and veil they bow to each other under the bells, while the piglet sobs.</summary>
    async Task Marry(Portion[] couple, Task after)
    {
        foreach (var guest in couple) guest.Home ??= (this, guest.Position);
        Alongside(new Hat(couple[0], Pictures.TopHat, 120, above: 0.2f).PopUpAnew());
        Alongside(new Hat(couple[1], Pictures.Veil, 170, above: -0.28f).PopUpAnew());
        await after;
        foreach (var (guest, side) in couple.Zip([-1, 1]))
        {
            Alongside(guest.TurnTo(0, 0.3f));
            Alongside(guest.JumpTo(new(side * (guest.Extent.X + 12), Altar + guest.Extent.Y), 160, 0.4f));
        }
        await After(0.4f);
        Bells.Swing();
        game.Witness.Sob(tears: 8 - Singles.Count);
        Hearts.Burst(14, new(0, -150));
        foreach (var (guest, side) in couple.Zip([-1, 1])) Alongside(guest.TurnTo(side * 16, 0.25f, ease: Ease.InOut));
        Game.PlayNote(Effects.Chime, 4);
        await After(0.35f);
        foreach (var guest in couple) Alongside(guest.TurnTo(0, 0.2f));
        Game.PlayNote(Effects.Chime, 7);
        await After(0.2f);
    }

    /// <summary>Side by side they hop in, and give all they have. Who catches the hats of the last ones will be next, and keeps them on.</summary>
    async Task HopIn(Portion[] couple, Task after, bool areLast)
    {
        await after;
        foreach (var guest in couple) Alongside(guest.JumpTo(guest.Position + new Vector2(0, 330), 90, 0.4f));
        await After(0.4f);
        List<Task> giving = [];
        foreach (var (guest, friend) in couple.Zip([Game.Pipkin, Game.Guest]))
        {
            var hat = guest.Children.OfType<Hat>().First();
            if (areLast) hat.LandOn(friend);
            else hat.PopOff();
            guest.NameAloud();
            giving.Add(guest.Give());
            await After(0.3f);
        }
        await Task.WhenAll(giving);
    }

    // Neighbours lean towards each other, and draw back. As soon as the child leads one of them, all the others hope.
    protected override void Advance(float seconds)
    {
        var led = Game.Loop.Pointer.Hand as Portion;
        for (var i = 0; i < Singles.Count; i++)
        {
            var guest = Singles[i];
            var lean = led is null ? (i % 2 == 0 ? -7 : 7) * MathF.Max(0, MathF.Sin(2.5f * Game.Clock.Now)) : Math.Clamp((guest.Position.X - led.Position.X) / 20, -14, 14);
            guest.Turn = float.Lerp(guest.Turn, lean, 1 - MathF.Exp(-8 * seconds));
        }
        if (Singles.Count == 0 || !Singles[0].IsVisible || Game.Clock.Now < nextSigh) return;
        nextSigh = Game.Clock.Now + 0.35f;
        var sighing = Singles[Game.Loop.Random.Next(Singles.Count)];
        Hearts.Burst(1, sighing.Position + new Vector2(0, sighing.Extent.Y));
    }
}
