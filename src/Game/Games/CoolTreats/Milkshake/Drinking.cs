using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// Shoved along the counter, the glass slides round the whole diner, and comes back from its other side with a straw, cream or a cherry. At last somebody
/// catches it, who has earned a good sip.
/// </summary>
sealed class Drinking(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    const int Mouthfuls = 4;                         // in a glass
    const float PeakOfCream = 330, Away = 820;
    static readonly SKColor dusk = new(0xFFD6BCF4);
    Image[] moustaches = [];
    Character thirsty = game.Guest;                  // whoever got it last
    int landed, wanted, drunk;                       // wanted, drunk: mouthfuls
    bool isDrinking;

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (glass, home, cook, cat) = (Game.Glass, Game.Glass.Position, Game.Pipkin, Game.Guest);
        Game.Darken(dusk);
        Serve(0, -372, scale: 1.48f);
        Stand(pipkin: -640, guest: 690);
        (Game.Slice.Picture, Game.Slice.Width) = (Game.Fruit.Slice, Game.Fruit.Slice.WidthIn(165));
        var held = new Dictionary<Image, Arm> { [Game.Straw] = cat.Left, [Game.Cream] = cook.Right };       // a paw each, and the rest lies before them
        Image[] all = [.. held.Keys, Game.Cherry, Game.Slice];
        var places = all.ToDictionary(static finery => finery, static finery => (finery.Parent!, finery.Position, finery.Turn, finery.Order));
        foreach (var (finery, arm) in held) Alongside(HoldUp(finery, arm, OwnerOf(finery)));
        Lay(Game.Cherry, 560);
        Lay(Game.Slice, -560);
        using (Allow(OneOf(all.Where(finery => finery.Parent == Game)).DroppedOn(OneOf<Character>([cat, cook])).TakesBack(), one => PutOnHead(one.Item, one.Target)))
            await Dress();
        moustaches = [.. new Character[] { cook, cat }.Select(Moustache)];
        cat.Likes = cook.Likes = thing => thing == glass;
        await Sip(await Any(glass.PressedFor(() => cat), glass.DroppedOn(OneOf<Character>([cat, cook]))).Saying(Voices.DrinkIt));
        await using (Allow(Any(glass.DroppedOn(OneOf<Character>([cook, cat])), glass.PressedFor(() => cook)).TakesBack(), Sip)) await Next();
        wanted = 0;
        await Hasten(Until(() => !isDrinking));

        Character OwnerOf(Image finery) => finery == Game.Cream || finery == Game.Slice ? cook : cat;

        // It stands where it was: whoever got it has a straw that is long enough, and so has the other one.
        async Task Sip(Character friend)
        {
            const float calm = 5;
            Game.Loop.Hints?.Wait(calm);             // who plays isn't sent on
            thirsty = friend;
            await glass.GoHome(0.2f);
            var mine = wanted = Math.Min(wanted + 1, drunk + 2);
            if (!isDrinking) Alongside(Drink());
            await Until(() => drunk >= mine || !isDrinking);
        }

        // The child may also put something on it by hand.
        async Task Dress()
        {
            var left = all.ToList();
            await glass.Squash();                    // nobody is asked before the curtain is up
            while (left.Count > 0)
            {
                var taken = await Any(glass.Flung(new(330, 0)).Saying(Voices.DecorateIt).Quietly(left.Count < all.Length), OneOf<Thing>(left).DroppedOn(glass).TakesBack());
                var finery = taken as Image ?? Snatched(left);
                left.Remove(finery);
                Alongside(Land(finery));
                if (taken == glass) await SlideRound(OwnerOf(finery) == cook ? -1 : 1);
            }
            await Until(() => landed == all.Length);
        }

        // What somebody has ready on the side where it leaves.
        Image Snatched(List<Image> left)
        {
            var side = glass.Place.X < Game.Dish.Place.X ? cook : cat;
            return left.Find(finery => OwnerOf(finery) == side) ?? left[0];
        }

        // Out at one end of the counter, and in at the other, faster each time.
        async Task SlideRound(int side)
        {
            var (away, seconds) = (new Vector2(side * Away, 0), 0.22f - 0.03f * landed);
            Play(Effects.Squeak, speed: 0.9f + 0.15f * landed);
            Play(Effects.WhooshOut);
            glass.TurnTo(-side * 10, seconds);
            await glass.MoveTo(home + away, seconds, ease: Ease.In);
            (glass.Position, glass.Turn) = (home - away, side * 10);
            Play(Effects.WhooshIn);
            glass.TurnTo(0, seconds, ease: Ease.Back);
            await glass.MoveTo(home, seconds, ease: Ease.Out);
        }

        // Plop, each deeper than the one before, and at the last the whole counter jumps.
        async Task Land(Image finery)
        {
            var (parent, place, turn, order) = places[finery];
            finery.PutOn(parent);
            finery.Order = order;
            Play(Effects.Twang);
            Play(Effects.Giggle);
            if (held.TryGetValue(finery, out var arm)) Alongside(arm.DrawBack());
            OwnerOf(finery).Wobble(7, 0.8f);
            finery.ScaleTo(1, 0.45f);
            await finery.JumpTo(place, 300, 0.45f, turn: turn + 360);
            finery.Turn = turn;
            if (finery == Game.Cream) Game.Top.MoveTo(0, PeakOfCream, 0.2f, ease: Ease.Back);
            landed++;
            Play(Effects.ButterPlop, speed: 1.2f - 0.15f * landed);
            glass.Squash(0.07f * landed, 0.4f);
            if (landed < all.Length) return;
            Alongside(cook.Jump());
            Alongside(cat.Jump());
        }
    }

    /// <summary>All that was drunk is there again, and more of it than before.</summary>
    protected internal override void TidyUp()
    {
        Game.Glass.SinkTo(1, 0);
        (Game.Straw.Opacity, Game.Folds.Opacity) = (1, 1);
    }

    /// <summary>A fine hat! And then it's gone.</summary>
    async Task PutOnHead(Image finery, Character friend)
    {
        finery.GoHome();
        var hat = new Image(friend, finery.Picture, 0, 0.5f * friend.Extent.Y, finery.Picture.WidthIn(190), order: 7) { LetsPressesThrough = true };
        Play(Effects.ButterPlop);
        Play(Effects.Giggle);
        friend.Squash(0.12f);
        await hat.PopUp();
        await After(0.7f);
        hat.PutOn(Game);
        await friend.Swallow(hat, height: 60, seconds: 0.4f);
    }

    void Lay(Image finery, float x)
    {
        finery.PutOn(Game, x, -330);
        (finery.IsVisible, finery.Turn, finery.Order) = (true, 0, Layers.Controls - 1);
    }

    /// <summary>Somebody has it ready, and holds it tight: his arm comes along as far as the glass.</summary>
    async Task HoldUp(Image finery, Arm arm, Character friend)
    {
        finery.PutOn(Game);
        (finery.IsVisible, finery.Scale, finery.Order) = (true, new(0.75f), Layers.Controls - 1);
        finery.Position = friend.Rest + friend.Scale.X * new Vector2(arm == friend.Left ? -182 : 182, 90);
        arm.Bend = Arm.Free;
        await Until(() =>
        {
            if (finery.Parent == Game) arm.Creep(finery.ToScene(0, -0.8f * finery.Extent.Y), 1);
            return finery.Parent != Game;
        });
    }

    /// <summary>Each keeps his straw in his mouth as long as there is more to come. What sticks to their lips grows into a moustache, and an empty glass is filled again.</summary>
    async Task Drink()
    {
        isDrinking = true;
        Game.Straw.Opacity = 0;                      // this is it
        Game.Folds.FadeTo(0, 0.3f);
        Character[] friends = [Game.Pipkin, Game.Guest];
        LongStraw[] straws = [.. friends.Select(friend => new LongStraw(Game.Glass, friend))];
        await Task.WhenAll(straws.Select(static straw => straw.Reach()));
        while (drunk < wanted)
        {
            var sip = drunk % Mouthfuls + 1;
            Game.Glass.SinkTo(1 - sip / (float)Mouthfuls, 0.4f);
            Alongside(friends.First(friend => friend != thirsty).Gulp(1));
            await thirsty.Gulp(1);
            foreach (var moustache in moustaches) moustache.ScaleTo(0.1f + 0.26f * sip, 0.3f, ease: Ease.Back);
            drunk++;
            if (sip == Mouthfuls) await Refill();
        }
        await Task.WhenAll(straws.Select(static straw => straw.DrawBack()));
        Game.Straw.Opacity = 1;
        thirsty.Thank();
        isDrinking = false;
    }

    Image Moustache(Character friend)
    {
        var look = Pictures.Moustache.Recoloured(Palette.Pink, Game.Fruit.Colour);
        var lip = friend.ToLocal(friend.Mouth) + new Vector2(0, 14);
        return Passing(new Image(friend, look, lip.X, lip.Y, 250, order: 2) { Scale = Vector2.Zero, LetsPressesThrough = true });
    }

    /// <summary>The big shaker looks in from above. Plop!</summary>
    async Task Refill()
    {
        var (glass, colour) = (Game.Glass, Game.Fruit.Colour);
        var shaker = Passing(new Shaker(this, 0, 1000) { Turn = 180, HasShadow = false, Order = Layers.Controls - 2 });
        shaker.Fill(colour).Stand();
        Play(Effects.WhooshIn);
        await shaker.MoveTo(0, 640, 0.2f, ease: Ease.Back);
        var lump = Passing(new Image(this, Game.Fruit.Lump, 0, 370, 230, Layers.Controls - 2) { Scale = new(0.2f), LetsPressesThrough = true });
        Play(Effects.KnockOnce);
        shaker.Squash(0.1f, 0.3f);
        await lump.ScaleTo(1, 0.15f);
        shaker.MoveTo(0, 1000, 0.3f, ease: Ease.In);
        await lump.MoveToPlace(glass.Place, 0.16f, ease: Ease.In).AndGone();
        Play(Effects.ButterPlop, speed: 0.7f);
        Play(Effects.Splash);
        glass.Squash(0.3f, 0.6f);
        await glass.SinkTo(1, 0.15f);
    }
}
