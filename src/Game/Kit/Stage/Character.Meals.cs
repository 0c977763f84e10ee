namespace Pipkin.Kit;

// How somebody eats and drinks what it gets.
public partial class Character
{
    static readonly Sound[] thanks = [Voices.Yummy, Voices.Delicious, Voices.Tasty, Voices.SoGood];
    /// <summary>How many bites a meal has.</summary>
    public const int Mouthfuls = 3;
    readonly List<Thing> mouthfuls = [];             // one is bitten, the others wait
    int meals, chews;

    /// <summary>The child brings it this, and it eats.</summary>
    /// <param name="savour">What happens after each bite, told its number.</param>
    public async Task Fed(Thing meal, Func<int, Task>? savour = null)
    {
        Likes = thing => thing == meal;
        await meal.DroppedOn(this).Saying(Voices.TimeToEat);
        await Eat(meal, savour);
    }

    /// <summary>Holds it to its mouth, takes three real bites, chews, and says thank you. Paper and sticks stay where it came from.</summary>
    /// <param name="savour">What happens after each bite, told its number.</param>
    /// <param name="part">How wide it is at most, seen from its face.</param>
    public async Task Eat(Thing food, Func<int, Task>? savour = null, float part = 0.45f)
    {
        var (leavings, bites) = (Leavings.Of(food), new Bites(this, 0, 0, 0.16f * face.Width, order: 1));
        food.PutOn(bites);
        mouthfuls.Add(food);
        try { await Eat(food, bites, savour, part); }
        finally
        {
            food.IsVisible = false;                  // also if the child leads on meanwhile
            food.PutOn(this);
            bites.Remove();
            mouthfuls.Remove(food);
            leavings?.Stay();
        }
        if (mouthfuls.Count > 0) return;             // no time for thanks
        await Munch();
        Thank();
    }

    async Task Eat(Thing food, Bites bites, Func<int, Task>? savour, float part)
    {
        const float pause = 0.3f;
        var (low, high) = bites.Outline();
        var (wide, top) = (high.X - low.X, new Vector2((low.X + high.X) / 2, high.Y));
        (food.Position, bites.Position) = (food.Position - top, top);
        var size = MathF.Min(1, part * face.Width / wide);
        bites.ScaleTo(size, 0.3f);
        Wear(faces.Hungry, 0.3f + pause);
        await bites.MoveTo(ToLocal(Mouth) + new Vector2(0, 0.03f * face.Width), 0.3f);
        await Until(() => mouthfuls[0] == food);
        var times = mouthfuls.Count > 1 ? 1 : Mouthfuls;     // who is fed that fast gulps it down
        var deep = (high.Y - low.Y) / times;
        for (var bite = 1; bite <= times; bite++)
        {
            bites.Open(new(0, 0.7f * wide - bite * deep), 0.75f * wide);
            if (bite == times) food.IsVisible = false;       // with its corners
            Wear(faces.Chewing, pause / 2);
            bites.MoveTo(bites.Rest + new Vector2(0, size * deep), pause, ease: Ease.InOut);
            await After(pause / 2);
            if (savour is not null) await savour(bite);
            if (bite < times) Wear(faces.Hungry, pause / 2);
            await After(pause / 2);
        }
    }

    /// <summary>Takes one large bite out of something, which goes home with what is left.</summary>
    /// <param name="place">Where, on that.</param>
    public async Task BiteInto(Bites food, Vector2 place)
    {
        var turn = 90 - float.RadiansToDegrees(MathF.Atan2(place.Y, place.X));     // so that it is on top
        var home = food.Home ?? (food.Parent!, food.Rest);
        Wear(faces.Hungry, 0.4f);
        food.TurnTo(turn, 0.3f);
        await food.MoveToPlace(Mouth - new Vector2(0, place.Length() * food.ScaleInScene.Y), 0.3f);
        food.Home = home;                            // who only tapped it hasn't taken it up
        food.Bite(food.ToScene(place));
        food.TurnTo(0, 0.3f);
        food.GoHome();
        await Munch();
        Thank();
    }

    /// <summary>It jumps head over heels right into its mouth: gulp.</summary>
    public async Task Swallow(Thing thing, float height = 130, float seconds = 0.6f)
    {
        OpenMouth(seconds + 0.1f);
        thing.IsOnTop = true;
        thing.ScaleTo(0.5f * thing.Scale, seconds, ease: Ease.In);
        await thing.JumpTo(thing.Parent!.ToLocal(Mouth), height, seconds, turn: thing.Turn - 360).AndGone();
        Play(Effects.Gulp);
    }

    /// <summary>A mouthful flies to it and is gone.</summary>
    public async Task Taste(Thing mouthful)
    {
        const float seconds = 0.5f;
        var inside = mouthful is Morsel morsel ? morsel.Crumb : Insides.Of(mouthful);
        Wear(faces.Hungry, seconds);
        mouthful.PutOn(this);
        mouthful.Order = 1;
        var (low, high) = mouthful.Outline();
        var wide = MathF.Max(high.X - low.X, high.Y - low.Y) * mouthful.Scale.X;
        mouthful.ScaleTo(mouthful.Scale * MathF.Min(1, 0.4f * face.Width / wide), seconds);
        await ((Screen)Scene).HandOver(mouthful, this);
        mouthful.IsVisible = false;
        crumbs.Burst(5, look: Sprays.CrumbOf(inside));
        await Munch();
        Thank();
    }

    /// <summary>Its mouth is full.</summary>
    public async Task Munch(float volume = 1)
    {
        for (var i = 0; i < 4; i++)
        {
            Chew(volume);
            await After(0.18f);
        }
    }

    /// <summary>One bite goes from cheek to cheek.</summary>
    public void Chew(float volume = 1)
    {
        Wear(chews++ % 2 == 0 ? faces.Chewing2 : faces.Chewing, 0.2f);
        Play(Effects.Chew, volume);
    }

    /// <summary>Its cheek bulges, and it dares not breathe.</summary>
    public void HoldBreath(float seconds) => Wear(faces.Chewing, seconds);

    /// <summary>Holds it under its mouth and drinks it up in big gulps: over its rim, or upright through this straw in it, which leans to the right.</summary>
    /// <param name="leaves">How much of it others get.</param>
    public async Task Drink(Vessel glass, Image? straw = null, float leaves = 0)
    {
        var side = MathF.Sign(glass.Place.X - Place.X);
        var home = glass.Home ?? (glass.Parent!, glass.Rest);
        glass.PutOn(this);
        glass.Home = home;                           // also if a finger that only tapped it has just lost it
        glass.Order = 2;
        var tilt = straw is null ? side * 14 : 0;
        var rim = glass.Scale * (straw is null ? new(-side * 0.3f * glass.Width, glass.Extent.Y) : straw.Position + 0.9f * straw.Extent);
        glass.TurnTo(tilt, 0.3f);
        await glass.MoveTo(ToLocal(Mouth) - Vector2.Transform(rim, Matrix3x2.CreateRotation(float.DegreesToRadians(tilt))), 0.3f);
        var sinking = glass.SinkTo(leaves, 1.6f);
        await Gulp(4);
        await sinking;
        glass.TurnTo(0, 0.3f);
        if (leaves == 0) glass.Empty();
        glass.GoHome();
        Thank();
    }

    /// <summary>Swallows so many times.</summary>
    public async Task Gulp(int times)
    {
        for (var gulp = 0; gulp < times; gulp++)
        {
            Wear(gulp % 2 == 0 ? faces.Chewing : faces.Chewing2, 0.4f);
            Play(Effects.Gulp, speed: 0.9f + 0.1f * gulp);
            Punch(0.03f, 0.35f);
            await After(0.4f);
        }
    }

    /// <summary>Thanks come first: a giggle at the same time would cover them. Every other time its whole body is glad.</summary>
    public void Thank()
    {
        const float seconds = 1.6f;
        Scene.Speaker.Say(thanks[meals++ % thanks.Length]);
        hearts.Burst(6);
        Wear(faces.Happy, seconds);
        Punch(0.05f, 0.5f);
        if (meals % 2 == 1) Alongside(Rejoice());
        else Play(Effects.Giggle, delay: 1, speed: faces.Manners.Pitch);
    }

    async Task Rejoice()
    {
        await After(1);
        Play(faces.Manners.Cry);
        await faces.Manners.Joy(this);
    }
}
