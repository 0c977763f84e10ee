/*
 * Checks that characters keep their bodies at the counter while they move, give thanks for food,
 * point at what is due and make way for a tray. Most tests open a Room, a small screen with two
 * characters and two things, whose only stage runs the script that the test hands in. The test
 * then moves the loop on by frames or seconds and looks at the state in between.
 */
using Pipkin.Art;
using Pipkin.Kit;
using Pipkin.Sounds;
using static Pipkin.Engine.Script;
namespace Pipkin.Tests;

/// <summary>Those who stand behind the counter.</summary>
public sealed class FriendsTests
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the loop of another.
    /// </summary>
    readonly Loop loop = new(Mixer.Silent);

    /// <summary>
    /// Only the names go to xUnit as data. The test looks up the delegate by its name, which keeps
    /// the cases readable in the results.
    /// </summary>
    public static TheoryData<string> Moves => [.. moves.Keys];
    static readonly Dictionary<string, Func<Character, Task>> moves = new()
    {
        ["leans"] = static async friend => await friend.TurnTo(14),
        ["hops"] = static async friend => await friend.Hop(60),
        ["squashes"] = static async friend => await friend.Squash(0.25f),
        ["shakes its head"] = static friend => { friend.ShakeHead(); return Task.CompletedTask; },
        ["bows"] = static friend => friend.Bow(),
        ["sniffs"] = static friend => friend.SniffAt(friend.Parent!),
    };

    [Fact]
    public void Who_lives_in_a_room_is_upright_however_that_is_seen()
    {
        var rehearsal = new Rehearsal("PizzaScene");
        foreach (var stage in (int[])[2, 3])         // from above, and from near
        {
            rehearsal.SkipTo(stage);
            rehearsal.Wait(1);
            var onlooker = rehearsal.Loop.Top!.All().OfType<Onlooker>().First();
            Assert.Equal(onlooker.ScaleInScene.X, onlooker.ScaleInScene.Y, 0.01f);
        }
    }

    [Theory, MemberData(nameof(Moves))]
    public void Whatever_somebody_does_its_body_ends_at_the_counter(string move)
    {
        var room = Open(room => moves[move](room.Friend));
        var moved = false;
        for (var frame = 0; frame < 60; frame++)
        {
            loop.Frame(1 / 60f);
            // Without this, a move that does nothing would pass: in some frame the mouth must be
            // more than one unit away from this place.
            moved |= Vector2.Distance(room.Friend.Mouth, new(300, 84)) > 1;
            // Two points of the body, half its size of 330 to either side, have to stay at one
            // height in each frame: 150 - 0.644 * 330 is about -62.5.
            foreach (var side in new[] { -1, 1 }) Assert.Equal(-62.5f, room.Friend.ToScene(side * 165, -0.644f * 330).Y, 1f);
        }
        Assert.True(moved);
    }

    public static TheoryData<string> Meals => [.. meals.Keys];
    static readonly Dictionary<string, Func<Room, Task>> meals = new()
    {
        ["eats"] = static room => room.Friend.Eat(room.Toy),
        ["bites"] = static room => room.Friend.BiteInto(new Bites(room, 0, -200, 70, order: 1), new(0, 50)),
        ["tastes"] = static room => room.Friend.Taste(room.Toy),
        ["drinks"] = static room => room.Friend.Drink(new(room, Ware.Glass, 0, -250, 200)),
    };

    [Theory, MemberData(nameof(Meals))]
    public void Who_gets_something_says_thanks(string meal)
    {
        List<Sound> heard = [];
        // Listens before the room is opened, so that no sound of the script is missed.
        loop.Mixer.Heard += heard.Add;
        Open(room => meals[meal](room));
        loop.Wait(6);
        Assert.Contains(Voices.Yummy, heard);
    }

    [Fact]
    public void A_paw_sets_a_thing_down_and_is_gone()
    {
        var room = Open(room => room.Friend.ArmTowards(room.Thing.Place).Bring(room.Thing));
        loop.Wait(0.6f);
        // The thing began hidden, and after 0.6 seconds it is visible at full size where the room
        // had placed it. The arm has until 1.0 seconds to come to rest.
        Assert.Equal((new(100, -250), Vector2.One, true), (room.Thing.Position, room.Thing.Scale, room.Thing.IsVisible));
        loop.Wait(0.4f);
        Assert.True(room.Friend.Left.IsResting);
    }

    [Fact]
    public void Everybody_says_not_yet_and_points_at_what_is_due_but_who_sleeps_sleeps_on()
    {
        // The script waits for a press that never comes, so the thing stays due during the whole
        // test.
        var room = Open(async room =>
        {
            room.Thing.IsVisible = true;
            room.Sleeper.Sleep();
            await room.Thing.Pressed();
        });
        // Dropping the toy is not what the script waits for. The friend is then looked at after
        // 0.1 seconds for its blink, after 0.9 for the raised arm, and after 2.9 for the arm at
        // rest again.
        loop.Drop(room.Toy, new(-300, -300));
        loop.Wait(0.1f);
        Assert.Equal(Faces.Fox.Blink, room.Friend.Face);
        loop.Wait(0.8f);
        Assert.False(room.Friend.Left.IsResting);
        Assert.True(room.Sleeper.Left.IsResting);
        loop.Wait(2);
        Assert.True(room.Friend.Left.IsResting);
        Assert.Equal(Faces.Rabbit.Blink, room.Sleeper.Face);
    }

    [Fact]
    public void They_make_room_for_a_tray()
    {
        var rehearsal = new Rehearsal("Cake");
        rehearsal.Wait(1);
        var game = (Game)rehearsal.Loop.Top!;
        // His place is read before the tray opens, because the end of the test compares with it.
        // The tray is put only 50 units beside him, so he has to move to get 200 away.
        var (place, tray) = (game.Pipkin.Place.X, new Tray(game, [Sweets.Cherry, Sweets.Banana], x: game.Pipkin.Position.X + 50));
        tray.Open();
        rehearsal.Wait(1.5f);
        Assert.InRange(MathF.Abs(game.Pipkin.Place.X - tray.Place.X), 200, 400);
        tray.Close();
        rehearsal.Wait(1.5f);
        Assert.Equal(place, game.Pipkin.Place.X, 1f);
    }

    Room Open(Func<Room, Task> script)
    {
        var room = new Room(script);
        loop.Open(room);
        return room;
    }

    /// <summary>One stands here as usual, the other one on something else.</summary>
    sealed class Room : Screen
    {
        readonly Func<Room, Task> script;

        public Room(Func<Room, Task> script) : base(Backgrounds.Kitchen)
        {
            this.script = script;
            Sleeper = new(this, Faces.Rabbit, -500, 150, 330);
            Friend = new(new Thing(this), Faces.Fox, 300, 150, 330);
            Thing = new(this, new Box("Thing"), 100, -250) { IsVisible = false };
            Toy = new(this, new Box("Toy"), -600, -300) { IsLoose = true };
        }

        public Character Friend { get; }
        public Character Sleeper { get; }
        public Image Thing { get; }
        public Image Toy { get; }

        /// <summary>
        /// The long wait keeps the stage from ending with the script while a test still looks at
        /// the room.
        /// </summary>
        protected override IEnumerable<Func<Task>> Stages => [async () => { await script(this); await After(100); }];
    }
}
