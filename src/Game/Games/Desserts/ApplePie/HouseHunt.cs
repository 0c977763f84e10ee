namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>
/// At the party the worm moves in with whomever the child touches. Each host gets a wedge, with apples tumbling after it, until half of the pie is cut open and all can
/// see what is inside.
/// </summary>
sealed class HouseHunt
{
    const float Growth = 0.15f, Full = 1.35f;         // of the worm: with each move, and when he is the landlord
    static readonly Drawing[] openings = [Pictures.Open1, Pictures.Open2, Pictures.Open3];
    readonly Pie pie;
    readonly Worm garden;                            // on the rim
    readonly Image opening;
    readonly Particles steam;
    Worm home;
    int moves;

    public HouseHunt(Pie pie)
    {
        this.pie = pie;
        opening = new(pie.Round, openings[0], width: Pie.Wide, order: 3) { IsVisible = false };
        steam = new(pie, Sprays.Steam with { Opacity = 0.5f }, 0, 40, order: 6);
        home = garden = new(new Thing(pie, 0, 105, order: -2) { Scale = new(0.8f) }, 0, 0);
        Alongside(home.LookOut());
    }

    /// <summary>Who has him already is left again: back into the pie.</summary>
    public async Task MoveTo(Character friend)
    {
        var last = home;
        home = last.Parent == friend ? garden : new(friend, 0, 0.7f * friend.Extent.Y);
        home.Size = last.Size + Growth;
        await last.MoveTo(home);
        friend.Cheer();
        Alongside(friend.Taste(Cut()));
        steam.Burst(7);
        await home.Unpack(ApplePieGame.Belongings[moves++ % ApplePieGame.Belongings.Length]);
    }

    /// <summary>The next wedge. When there is none left for all, there are still apples.</summary>
    Image Cut()
    {
        var isWhole = moves < openings.Length;
        if (isWhole) (opening.Picture, opening.IsVisible) = (Pie.Look(openings[moves], pie.Colour), true);
        pie.Play(Effects.Pop);
        for (var i = -1; i <= 1; i++) Alongside(Tumble(i));
        return new(pie, isWhole ? Pictures.Wedge : Sweets.AppleChopped, 0, -60, isWhole ? 300 : 150, order: 6);
    }

    async Task Tumble(int side)
    {
        var apple = new Image(pie, Sweets.AppleChopped, 40 * side, -70, 90, order: 5) { LetsPressesThrough = true };
        apple.FadeTo(0, 0.2f, delay: 0.6f);
        await apple.JumpTo(new(190 * side + 30, -150), 150 + 50 * side, 0.8f, turn: -360 * side).AndGone();
    }

    /// <summary>A new one, fresh from the oven: here he stays, and looks out through the lattice.</summary>
    public async Task MoveIn()
    {
        var inside = new Worm(new Thing(pie, 0, 10, order: 7), 0, 0) { Size = Full };
        await home.MoveTo(inside);
        opening.IsVisible = false;
        steam.Burst(12);
        await pie.PopUp();
        await inside.Unpack(ApplePieGame.Belongings[1]);
    }
}
