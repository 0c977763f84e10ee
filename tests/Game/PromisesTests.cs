/*
 * Brings the pancake scene, and once a breakfast, to a chosen moment and checks what one more
 * action does there. The MachineChild plays up to that moment, and the tests take a null from
 * PlayUntil as success; from then on they tap, drop and carry by themselves. Things are found
 * either by picture, through Seen and See, or by what the game now offers to a target, through
 * OfferedTo. As xUnit makes a new instance for each test, no test inherits another's kitchen.
 */
using Pipkin.Art;
using Pipkin.Kit;
using Pipkin.Services;
using Pipkin.Sounds;
namespace Pipkin.Tests;

/// <summary>What a child has seen is true: the pancakes are played through the pointer, and judged by what is on the screen.</summary>
public sealed class PromisesTests
{
    readonly Rehearsal rehearsal = new("2-PencakeMaking");
    readonly MachineChild child;

    /// <summary>
    /// The child plays in the same loop in which the tests tap, so both act on one game.
    /// </summary>
    public PromisesTests() => child = new(Loop);

    Loop Loop => rehearsal.Loop;
    /// <summary>
    /// Worked out anew from the current offers at each use: what may go into the bin counts as
    /// lying on the pancakes.
    /// </summary>
    IEnumerable<Thing> OnThePancakes => OfferedTo("Bin");
    IEnumerable<Thing> Served => OfferedTo("Character");

    [Fact]
    public void Who_begs_may_be_fed_from_the_pancakes()
    {
        Assert.Null(child.PlayUntil(() => IsSeen(Interface.ButtonReplay)));
        Loop.Wait(3);
        // Pictures overlap, and a press takes hold of what is on top. So only a picture that is
        // topmost at its own place will do.
        var treat = OnThePancakes.SelectMany(Pictures).First(picture => Loop.Top!.TopmostAt(picture.Place) == picture);
        var piglet = ((Game)Loop.Top!).Guest;
        Loop.Drop(treat, piglet.Mouth);
        Loop.Wait(0.3f);
        Assert.True(piglet.Face == Faces.Piglet.Chewing || piglet.Face == Faces.Piglet.Chewing2);
        Loop.Wait(2);
        Assert.DoesNotContain(treat, OnThePancakes.SelectMany(Pictures));
    }

    [Fact]
    public void Pipkin_gets_what_lies_on_the_pancakes_and_nothing_from_the_bin()
    {
        Assert.Null(child.PlayUntil(() => IsSeen(Interface.ButtonReplay)));
        Loop.Wait(3);
        var thrown = OnThePancakes.SelectMany(Pictures).First(picture => Loop.Top!.TopmostAt(picture.Place) == picture);
        Loop.Drop(thrown, See(Appliances.DustbinClosed).Place);
        Loop.Wait(1);
        // The names are copied before the next button is tapped, because OnThePancakes would then
        // be read from other offers.
        string[] left = [.. OnThePancakes.SelectMany(Pictures).Select(picture => picture.Name)];
        Loop.Tap(See(Interface.ButtonNext));
        Assert.Null(child.PlayUntil(Served.Any));
        string[] served = [.. Served.SelectMany(Pictures).Select(picture => picture.Name)];
        // Pictures are compared by name, so this holds only if no second picture of that name was
        // left on the pancakes.
        Assert.DoesNotContain(thrown.Name, served);
        Assert.NotEmpty(left.Intersect(served));
    }

    [Fact]
    public void What_is_tossed_out_of_turn_is_named_as_well()
    {
        Loop.Wait(3);
        List<Sound> heard = [];
        // The listener joins after the wait, so words said at the opening can't pass for the
        // answer to the tap.
        Loop.Mixer.Heard += heard.Add;
        Loop.Tap(See(Ingredient.Milk.Packet));
        Loop.Wait(2);
        Assert.Contains(Voices.Milk, heard);
    }

    [Fact]
    public void A_steamroller_goes_with_the_finger_and_leaves_a_pancake()
    {
        rehearsal.Take(Vessels.LadleBatter.Name);
        Loop.Wait(1);
        var roller = See(Games.Breakfast.Pancake.Pictures.Roller);
        Loop.Carry(roller, roller.Place + new Vector2(300, 0));
        Loop.Wait(3);
        Assert.Contains(See(Vessels.PlateWhite).All(), static thing => thing.Name == Sweets.PancakeBaked.Name);
    }

    [Fact]
    public void One_tap_doesnt_give_up_the_finished_pancakes()
    {
        var kitchen = Loop.Top!;
        Assert.Null(child.PlayUntil(() => IsSeen(Interface.ButtonReplay)));
        Loop.Wait(1);
        Loop.Tap(See(Interface.ButtonReplay));
        Loop.Wait(1);
        Loop.Tap(See(Interface.ButtonPlay));
        Loop.Wait(1);
        // Replay and then play lead back to the very same game, not to a new one.
        Assert.Equal(kitchen, Loop.Top);
        Loop.Tap(See(Interface.ButtonReplay));
        Loop.Wait(1);
        Loop.Tap(See(Interface.ButtonReplay));
        Loop.Wait(2);
        // Only the second tap on the replay button closes the kitchen.
        Assert.False(kitchen.IsOpen);
    }

    [Fact]
    public void What_is_wrapped_is_had_at_one_touch()
    {
        Assert.Null(child.PlayUntil(() => IsSeen(Interface.Present)));
        Loop.Wait(1);
        Loop.Tap(See(Interface.Present));
        Loop.Wait(3);
        Assert.Single(OnThePancakes);
    }

    /// <summary>
    /// Left alone it takes 2.2 to 3 seconds; pushed every tenth of a second it must be done by 1.9.
    /// </summary>
    [Theory]
    [InlineData(false, 2.2f, 3)]
    [InlineData(true, 0, 1.9f)]
    public void Whatever_cooks_is_done_sooner_if_it_is_pushed(bool isPushed, float least, float most)
    {
        var breakfast = new Rehearsal("Breakfast");
        breakfast.Take(Appliances.StoveKnob.Name);
        var pan = breakfast.Loop.Top!.All().Single(static thing => thing.Name == Vessels.FryingPanFront.Name);
        var seconds = 0f;
        // Done is when an offer says to turn it off. Each round counts 0.1 seconds, so 25 rounds
        // make about 2.5.
        for (; !breakfast.Loop.Top!.Offers.Any(static offer => offer.Words == Voices.TurnItOff); seconds += 0.1f)
        {
            if (isPushed) breakfast.Loop.Tap(pan);
            breakfast.Wait(0.1f);
        }
        Assert.InRange(seconds, least, most);
    }

    [Fact]
    public void The_house_leads_to_the_other_games_and_from_there_to_the_menu()
    {
        rehearsal.App.Backstage.Consent.MarkAsked();
        Loop.Wait(2);
        Loop.Tap(See(Interface.ButtonHome));
        // Loading has to be on top directly after the tap; the child then plays until another
        // screen takes its place.
        Assert.IsType<Loading>(Loop.Top);
        Assert.Null(child.PlayUntil(() => Loop.Top is not Loading));
        Assert.IsType<Selection>(Loop.Top);
        Loop.Tap(See(Interface.ButtonHome));
        Loop.Wait(3);
        Assert.IsType<MainMenu>(Loop.Top);
    }

    bool IsSeen(Picture picture) => Seen(picture).Any();
    /// <summary>
    /// First throws if nothing is found, so a picture missing from the screen fails the test here.
    /// </summary>
    Thing See(Picture picture) => Seen(picture).First();
    /// <summary>
    /// Places are measured from the middle of the screen. A thing at X 960 is already out, even if
    /// half of it can still be seen.
    /// </summary>
    IEnumerable<Thing> Seen(Picture picture) =>
        Loop.Top!.All().Where(thing => thing.Name == picture.Name && thing.IsShown && MathF.Abs(thing.Place.X) < 960 && MathF.Abs(thing.Place.Y) < 540);

    /// <summary>
    /// An offer counts if any of its targets has the name, and then gives all its things. A thing
    /// in two such offers comes twice.
    /// </summary>
    IEnumerable<Thing> OfferedTo(string target) =>
        Loop.Top!.Offers.Where(offer => offer.Targets.Any(thing => thing.Name == target)).SelectMany(offer => offer.Things);

    static IEnumerable<Image> Pictures(Thing thing) => thing.All().OfType<Image>();
}
