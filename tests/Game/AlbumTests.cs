/*
 * Follows pictures from the camera button to a file and back into the album. Some tests play whole
 * games through Open, which joins a Loop, a Backstage and an App on a temporary folder; others use
 * Photos alone. As files are read and written beside the frames, Live keeps the frames going until
 * a condition holds. The backstage must be disposed before a test opens the same folder again, and
 * the folder itself goes when the test is over.
 */
using Pipkin.Art;
using Pipkin.Games;
using Pipkin.Kit;
using Pipkin.Services;
using SkiaSharp;
namespace Pipkin.Tests;

/// <summary>From the camera on a game's last table to the prints in the garden.</summary>
public sealed class AlbumTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no two tests share a folder or a log.
    /// </summary>
    readonly string root = Directory.CreateTempSubdirectory("pipkin").FullName;
    /// <summary>
    /// Takes the loop's error lines and whatever the backstage or Photos report, so an empty list
    /// means that nobody complained.
    /// </summary>
    readonly List<string> log = [];

    string Folder => Path.Combine(root, "Pictures", "Pipkin's Kitchen");
    /// <summary>
    /// Looks at the disk again each time it is enumerated, and is empty as long as no picture has
    /// created the folder.
    /// </summary>
    IEnumerable<string> Files => Directory.Exists(Folder) ? Directory.EnumerateFiles(Folder) : [];

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Theory]
    [InlineData("Turkey", 3)]
    [InlineData("2-PencakeMaking", 3)]
    public void A_picture_taken_in_a_game_is_in_the_album_after_a_restart(string scene, int stage)
    {
        using (var backstage = Open(scene, out var loop))
        {
            TakePicture(loop, stage);
            Assert.All([Interface.ButtonCamera, Interface.ButtonNext, Interface.ButtonHome], button => loop.Top!.Find(button.Name));
        }
        // Read only after the backstage is disposed, as a picture may still be on its way to the
        // disk when TakePicture returns.
        var file = Assert.Single(Files);
        var values = new StoredValues(root).Texts;
        Assert.Equal(("Pipkin_", file), (values.Get("ImageName", ""), values.Get("OldPath", "")));
        using var picture = SKBitmap.Decode(file);
        // Runs over a square of 100 by 100 pixels: i = 250, for example, is the pixel at 1650,
        // 902.
        var corner = Enumerable.Range(0, 10_000).Select(i => picture.GetPixel(1600 + i % 100, 900 + i / 100));
        Assert.DoesNotContain(new(0x9A, 0x62, 0xE0), corner);        // the camera's violet button would be there

        using (Open("Album", out var loop)) Assert.True(Live(loop, () => loop.Top!.All().Any(static thing => thing.Name == "Photo")));
        Assert.Empty(log);
    }

    [Fact]
    public void After_a_save_that_failed_the_next_picture_can_be_taken()
    {
        // A file with the name of the parent folder makes it impossible to create the album's
        // folder, on any system.
        var blocked = Path.Combine(root, "Pictures");
        File.WriteAllText(blocked, "a file where the folder should be");
        using var backstage = Open("Turkey", out var loop);
        TakePicture(loop, stage: 3);
        // The error comes from work beside the frames, so it has to be waited for before the way
        // is cleared.
        Assert.True(Live(loop, () => log.Count > 0));
        Assert.StartsWith("error: a picture can't be saved", Assert.Single(log));

        File.Delete(blocked);
        loop.Wait(3);
        loop.Tap(loop.Top!.Find(Interface.ButtonCamera.Name));
        Assert.True(Live(loop, () => Files.Any()));
        loop.Tap(loop.Top!.Find(Interface.ButtonNext.Name));
        Assert.Null(new MachineChild(loop).PlayUntil(() => loop.Top is Selection));
    }

    [Fact]
    public async Task Pictures_of_one_second_are_all_kept_and_what_is_strange_or_broken_is_passed_over()
    {
        var photos = new Photos(Folder, new TestTime(), log.Add);
        SKColor[] colours = [new(255, 0, 0), new(0, 165, 0), new(255, 165, 0)];
        foreach (var colour in colours) Assert.True(await photos.Add(Paint(colour)));

        var good = Files.First();
        var bytes = File.ReadAllBytes(good);
        // A picture cut short, one whose end is overwritten with zeros, an empty file, a text, a
        // good picture with a foreign name, a folder with a picture's name and a picture that is
        // too small: each has to be passed over without a word in the log.
        File.WriteAllBytes(Beside("2031-01-01_00-00-00"), bytes[..^400]);
        File.WriteAllBytes(Beside("2031-01-01_00-00-01"), [.. bytes[..^60], .. new byte[60]]);
        File.WriteAllBytes(Beside("2031-01-01_00-00-02"), []);
        File.WriteAllText(Beside("2031-01-01_00-00-03"), "a letter");
        File.Copy(good, Path.Combine(Folder, "holiday.png"));
        Directory.CreateDirectory(Beside("2031-01-01_00-00-04"));
        using (var tiny = new SKBitmap(30, 20)) File.WriteAllBytes(Beside("2031-01-01_00-00-05"), tiny.Encode(SKEncodedImageFormat.Png, 100).ToArray());

        var ring = photos.Open();
        // The newest picture comes first. Nine are asked for and three come, as the others can't
        // be shown.
        Assert.Equal(colours.Reverse(), await Read(first: 0, most: 9));
        Assert.Equal(3, ring.Count);
        // Steps go round: one back from 0 is 2, the oldest picture and thus the first colour, and
        // one on from 2 is 0 again.
        Assert.Equal(colours[..1], await Read(first: ring.Step(0, -1), most: 1));
        Assert.Equal(0, ring.Step(2, 1));
        Assert.Empty(log);

        string Beside(string time) => Path.Combine(Folder, $"Pipkin_{time}.png");

        async Task<IEnumerable<SKColor>> Read(int first, int most) => (await ring.Read(first, most, width: 32)).Select(static image =>
        {
            using var pixels = SKBitmap.FromImage(image);
            // The middle of a picture of 32 by 18.
            return pixels.GetPixel(16, 9);
        });
    }

    [Fact]
    public async Task A_picture_from_elsewhere_is_shown_whole_and_what_is_none_is_not()
    {
        var photos = new Photos(Folder, new TestTime(), log.Add);
        using var tall = new SKBitmap(300, 900);
        tall.Erase(SKColors.Red);
        var file = Path.Combine(root, "holiday.jpg");
        File.WriteAllBytes(file, tall.Encode(SKEncodedImageFormat.Jpeg, 90).ToArray());
        // Stands in for the system's dialog and answers at once with this file.
        photos.Dialog = () => Task.FromResult<string?>(file);
        using var pixels = SKBitmap.FromImage(Assert.Single(await (await photos.Choose())!.Read(0, 1, width: 160)));
        // In 160 by 90 the picture of 300 by 900 becomes 30 by 90, from x 65 to 95. Red, without
        // green, is therefore expected at x 80 both near the top and near the bottom, and a light
        // ground at x 20 and 140.
        Assert.Equal([255, 0, 0, 255], new[] { 20, 80, 80, 140 }.Select((x, i) => (int)pixels.GetPixel(x, i == 1 ? 2 : 87).Green));

        File.WriteAllText(file, "a letter");
        Assert.Null(await photos.Choose());
        // The only line in the log names the file, so the good picture before it was taken without
        // complaint.
        Assert.Contains(file, Assert.Single(log));
    }

    [Fact]
    public void An_empty_album_leads_to_where_pictures_are_taken()
    {
        var loop = new Rehearsal("Album").Loop;
        Assert.Null(new MachineChild(loop).PlayUntil(() => loop.Top is Selection));
    }

    [Fact]
    public async Task A_restless_child_leafs_through_a_full_album()
    {
        await new Photos(Folder, new TestTime(), log.Add).Add(Paint(SKColors.White));
        // Makes eleven pictures with the one above. Whichever file comes first, its content is the
        // same, as all are copies of one.
        for (var i = 10; i < 20; i++) File.Copy(Files.First(), Path.Combine(Folder, $"Pipkin_2031-01-01_00-00-{i}.png"));
        using var backstage = Open("Album", out var loop);
        var child = new RestlessChild(loop, seed: 1);
        for (var i = 0; i < 300; i++)
        {
            child.Fidget();
            // The condition never holds, so this always lasts 10 ms of real time, in which
            // pictures can be read while frames go on.
            Live(loop, static () => false, seconds: 0.01f);
        }
        Assert.Empty(loop.Errors);
        Assert.Equal("Album", loop.Scenes[0].Name);
    }

    Backstage Open(string scene, out Loop loop)
    {
        // The fixed seed makes games repeatable. Only errors are kept of what the loop says, or
        // the tests for an empty log would fail.
        loop = new(Mixer.Silent, line => { if (line.StartsWith("error")) log.Add(line); }) { Random = new(1) };
        var backstage = new Backstage(Catalogue.Games, root, log: log.Add, photos: Folder);
        new App(loop, backstage, Catalogue.Games).Open(scene);
        return backstage;
    }

    static void TakePicture(Loop loop, int stage)
    {
        var (game, child) = (loop.Top!, new MachineChild(loop));
        child.SkipTo(stage);
        // PlayUntil answers null once the condition holds. IsShown matters because the button can
        // be part of the game before it is to be seen.
        Assert.Null(child.PlayUntil(() => game.All().Any(static thing => thing.Name == Interface.ButtonCamera.Name && thing.IsShown)));
        loop.Wait(1);
        loop.Tap(game.Find(Interface.ButtonCamera.Name));
        loop.Wait(1);
    }

    static Snapshot Paint(SKColor colour)
    {
        var (_, lab) = Lab.Open(static lab => Task.CompletedTask);
        // Covers the whole lab, so that a single pixel is enough to recognise the picture later.
        _ = new Veil(lab, colour, order: 9);
        return new(lab);
    }

    /// <summary>Until this holds, as pictures are read and written beside the frames.</summary>
    static bool Live(Loop loop, Func<bool> holds, float seconds = 20) => SpinWait.SpinUntil(() =>
    {
        // Runs on the test's own thread, between two looks at the condition. Game time moves 1/60
        // s with each round however short that was, while the limit counts real seconds.
        loop.Frame(1 / 60f);
        return holds();
    }, TimeSpan.FromSeconds(seconds));
}
