namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A mirror that lies on the table is a skating rink: the moulds glide over to the cat, who strikes them back, and each time the chocolate is colder.</summary>
sealed class Freezing(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    const float Bend = 0.2f;                         // seconds from one to the next
    static readonly Vector2 start = new(0, -345), goal = new(110, 35);
    // Each time they go a longer way, and the dancer has to leap aside.
    static readonly (Vector2[] Bends, Vector2 Aside)[] ways =
    [
        ([], new(-470, -20)), ([new(-440, -150)], new(480, -60)), ([new(470, -190), new(-440, -120)], new(-450, -40)),
        ([new(-470, -170), new(430, -250), new(480, -110), new(-300, -60)], new(480, -10)),
    ];

    readonly Jewels jewels = new(game.Guest);

    protected internal override View View => View.Over;
    protected internal override void TidyUp() => jewels.TidyUp();

    protected override async Task Steps()
    {
        var (tray, cat) = (Game.Tray, Game.Guest);
        var rink = new Image(this, Pictures.Rink, 0, -190, 1700) { IsFixed = true };
        var dancer = new Image(this, Pictures.Dancer, 420, -20, 150, order: 2) { LetsPressesThrough = true };
        Passing(new Particles(tray, Sprays.Steam) { Flows = true });
        tray.PutOn(this, start.X, start.Y);
        (tray.Scale, tray.Order, tray.IsLoose) = (new(0.68f), 3, true);
        Stand(pipkin: -300, guest: goal.X);
        foreach (var mould in Game.Moulds) mould.FallAsleep();
        for (var pass = 0; pass < ways.Length; pass++)
        {
            await tray.Flung(new(0, 170)).OrPressed(tray, rink).Saying(Voices.Ice).Quietly(pass > 0);
            var (bends, aside) = ways[pass];
            Play(Effects.WhooshIn);
            Game.PlayNote(Effects.Chime, pass);
            dancer.JumpTo(aside, 190, 0.5f);
            await tray.MoveAlong([tray.Position, .. bends, goal], Bend * (bends.Length + 1), ease: Ease.Linear);
            Play(Effects.GlassRing, speed: 0.9f + 0.1f * pass);
            cat.Squash(0.12f);
            cat.Smile();
            jewels.Add(tray.Place);
            foreach (var mould in Game.Moulds) mould.Filling!.Part = (pass + 1f) / ways.Length;
            Game.Celebration.Burst(tray.Place, 6 * (pass + 1));
            tray.MoveTo(start, 0.45f);               // the child may catch them on their way
        }
        Alongside(jewels.Melt());
        await After(0.45f);
        Cheer(tray);
        await Next();
    }
}
