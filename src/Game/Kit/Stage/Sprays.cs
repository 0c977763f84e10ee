namespace Pipkin.Kit;

/// <summary>The sprays that all games share.</summary>
public static class Sprays
{
    public static readonly Spray Touch = new(Interface.Sparkle, Interface.StarYellow)
    {
        Width = (46, 10), Life = (0.3f, 0.5f), Speed = (150, 420), Gravity = 300,
    };
    public static readonly Spray Stars = new(Interface.StarYellow, Interface.StarPink, Interface.StarBlue, Interface.Sparkle)
    {
        Width = (70, 24), Life = (0.6f, 1.2f), Speed = (400, 1100), Gravity = 1100, Area = new(70, 50),
    };
    public static readonly Spray Confetti = new(
        Interface.ConfettiCurlBlue, Interface.ConfettiCurlPink, Interface.ConfettiCurlYellow, Interface.ConfettiDotGreen, Interface.ConfettiDotRed,
        Interface.ConfettiSquarePurple, Interface.ConfettiSquareYellow, Interface.ConfettiSquareBlue)
    {
        Width = (34, 34), Life = (2.5f, 4), Speed = (80, 380), Direction = -90, Spread = 60, Gravity = 160, Spin = 360, Area = new(980, 20), Rate = 45,
    };
    public static readonly Spray Steam = new(Interface.SteamPuff)
    {
        Width = (50, 170), Life = (1.1f, 1.9f), Speed = (90, 170), Spread = 30, Gravity = -30, Spin = 30, Area = new(90, 10), Opacity = 0.8f, Rate = 9,
    };
    public static readonly Spray Crumbs = new(Interface.Crumb)
    {
        Width = (12, 8), Life = (0.4f, 0.7f), Speed = (80, 260), Spread = 150, Gravity = 1500, Area = new(40, 12),
    };
    /// <summary>They fall from somebody's lower lip.</summary>
    public static readonly Spray Dribble = Crumbs with { Speed = (40, 160), Direction = -90, Spread = 120 };
    public static readonly Spray Suds = new(Interface.SoapBubble)
    {
        Width = (24, 74), Life = (0.7f, 1.4f), Speed = (60, 240), Spread = 120, Gravity = -60, Area = new(110, 20), Rate = 22,
    };
    public static readonly Spray Hearts = new(Interface.Heart)
    {
        Width = (30, 70), Life = (1, 1.6f), Speed = (200, 340), Spread = 120, Gravity = -60, Spin = 20, Area = new(120, 40), Rate = 6,
    };

    /// <summary>They live in a room, and come out where somebody knocks.</summary>
    public static Spray Startled(Picture these) => new(these)
    {
        Width = (70, 90), Life = (1.4f, 2), Speed = (160, 300), Spread = 110, Gravity = -50, Spin = 40, Area = new(40, 20),
    };

    /// <summary>Whoever whistles, or plays.</summary>
    public static readonly Spray Notes = new(Interface.MusicNote)
    {
        Width = (30, 50), Life = (0.9f, 1.4f), Speed = (90, 180), Direction = 70, Spread = 50, Gravity = -40, Spin = 30,
    };

    /// <summary>One of food that is like this inside.</summary>
    public static Picture CrumbOf(Palette inside) => Interface.Crumb.Recoloured(Palette.Crust, inside);

    /// <summary>Grains that fall from a packet or a shaker.</summary>
    public static Spray Falling(Picture grains) => new(grains)
    {
        Width = (64, 64), Life = (0.3f, 0.4f), Speed = (60, 160), Direction = -90, Spread = 40, Gravity = 1500, Spin = 90, Area = new(18, 6), Rate = 32,
    };

    /// <summary>A cloud that bursts out of something.</summary>
    public static Spray Cloud(Picture puff) => new(puff)
    {
        Width = (90, 300), Life = (0.7f, 1.5f), Speed = (200, 700), Spread = 150, Gravity = -40, Spin = 60, Area = new(120, 20), Opacity = 0.9f,
    };

    /// <summary>What flies out of a bowl that is mixed.</summary>
    public static Spray Spatter(Picture drops) => new(drops)
    {
        Width = (34, 20), Life = (0.4f, 0.7f), Speed = (250, 480), Spread = 110, Gravity = 1500, Area = new(60, 10), Opacity = 0.8f, Rate = 7,
    };

    /// <summary>What flies off food that is worked on.</summary>
    public static Spray Chips(Picture picture) => new(picture)
    {
        Width = (34, 24), Life = (0.4f, 0.7f), Speed = (150, 380), Spread = 140, Gravity = 1400, Area = new(40, 10), Rate = 9,
    };

    /// <summary>What runs off something that comes out of batter or sauce.</summary>
    public static Spray Dripping(Picture drop) => new(drop)
    {
        Width = (22, 14), Life = (0.3f, 0.5f), Speed = (5, 40), Direction = -90, Spread = 30, Gravity = 1400, Spin = 0, Area = new(70, 4), Rate = 9,
    };
}
