namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>
/// Four ladybirds have their baths in four sauces. Whom the child touches dives, and runs over the bread with dirty feet: together they paint a flower. What else belongs on it,
/// a finger paints.
/// </summary>
sealed class Saucing(SandwichGame game) : Panel<SandwichGame>(game)
{
    static readonly Vector2[] places = [new(-680, -20), new(-560, -350), new(560, -350), new(680, -20)];

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var baths = Track.Flower.Index().ToDictionary(bath =>
            new Item(this, bath.Item.Bowl, places[bath.Index].X, places[bath.Index].Y, 330, order: 2), static bath => bath.Item);
        var bathers = baths.Keys.ToDictionary(static bath => bath, static bath => new Image(bath, Pictures.Ladybird, 0, 95, 120));
        ComeLater([.. baths.Keys]);
        SandwichGame.SpreadCloth(this);
        Game.Top.Picture = Game.Bread.Slice;
        Game.Top.LieOn(this, 0, -170, scale: 0.82f);
        Stand(pipkin: -560, guest: 640);
        await Enter([.. baths.Keys]);
        var (dirty, last) = (new List<Item>(), 0);
        Allow(OneOf<Thing>(dirty).Pressed().TakesBack(), bath => Dip((Item)bath));
        await Each(baths.Keys, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(Game.Top)).Saying(Voices.Sauce), bath =>
        {
            dirty.Add(bath);
            Game.Top.Sauce = baths[bath].Sauce;
            return Run(bathers[bath], bath, baths[bath]);
        });
        Allow(Game.Top.Pressed().TakesBack(), () => Dip(dirty[last++ % dirty.Count]));       // each line has another colour
        await Next(Game.Top);

        // Whoever has run already only dives: this is for the finger.
        void Dip(Item bath)
        {
            Game.Top.Sauce = baths[bath].Sauce;
            Play(Effects.Splash);
            bath.Squash();
            bathers[bath].Hop(70);
        }
    }

    async Task Run(Image ladybird, Thing bath, Track track)
    {
        Game.Top.Splash(track);
        await ladybird.JumpTo(new(0, 30), 90, 0.25f, turn: 180);
        Play(Effects.Splash);
        bath.Squash();
        (ladybird.Picture, ladybird.Turn) = (Pictures.Ladybird.Recoloured(Palette.Red, track.Sauce), 0);
        ladybird.PutOn(this);
        ladybird.IsOnTop = true;
        await ladybird.JumpTo(Game.Top.ToScene(track.Way(0)), 120, 0.25f);
        await Game.Top.RunOver(ladybird, track);
        Alongside(GoBack(ladybird, bath));
    }

    static async Task GoBack(Image ladybird, Thing bath)
    {
        ladybird.PutOn(bath);
        await ladybird.JumpTo(new(0, 95), 150, 0.4f, turn: -360);
        ladybird.IsOnTop = false;
        ladybird.Play(Effects.Giggle, speed: 1.4f);
    }

    protected internal override void TidyUp()
    {
        Game.Top.Sauce = null;
        Game.Top.PutOn(Game);
    }
}
