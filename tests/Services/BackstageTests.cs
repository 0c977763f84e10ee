using Pipkin.Services;
namespace Pipkin.Tests;

public sealed class BackstageTests
{
    [Fact]
    public void Everything_that_was_set_is_there_at_the_next_launch()
    {
        var folder = Directory.CreateTempSubdirectory("pipkin").FullName;
        File.WriteAllText(Path.Combine(folder, "switches.txt"), "bigbannerkey=false\n\nbigbannerkey=maybe\n");
        List<string> log = [];
        using (var first = new Backstage([], folder, log: log.Add))
        {
            Assert.Equal((120, 0.81f, 0.5f, true, true), Shown(first));
            first.Values.MarkFirstSettings();
            first.Values.TotalCoins += 50;
            first.Values.Music = 0.3f;
            first.Values.IsSoundOn = false;                           // shares its key with a volume
            first.Values.ContentValue = new(-900, 2, 0);
            first.Consent.Answer = ConsentAnswer.Given;
            first.Analytics.LogEvent("MM Play");
        }
        using (var second = new Backstage([], folder, log: log.Add))
        {
            Assert.Equal((170, 0.81f, 0.3f, false, true), Shown(second));
            Assert.Equal((new(-900, 2, 0), true), (second.Values.ContentValue, second.Consent.IsGiven));
            Assert.False(second.Switches.Shows(Banner.Medium));
        }
        Assert.EndsWith(" MM_Play\n", File.ReadAllText(Path.Combine(folder, "events.txt")));
        Assert.All(log, line => Assert.Contains("maybe", line));
        Directory.Delete(folder, recursive: true);

        static (int, float, float, bool, bool) Shown(Backstage backstage) => (backstage.Values.TotalCoins, backstage.Values.Sounds,
            backstage.Values.Music, backstage.Values.IsSoundOn, backstage.Values.IsMusicOn);
    }

    [Fact]
    public void A_log_that_cant_be_written_stops_nothing()
    {
        var before = Console.Error;
        Console.SetError(new FullDisk());
        try { Log.Write("waits for an egg"); }
        finally { Console.SetError(before); }
    }

    [Fact]
    public void The_gift_is_there_once_each_calendar_day()
    {
        var time = new TestTime();
        var backstage = new Backstage([], time: time);
        List<int> gifts = [];
        for (var hours = 0; hours < 8 * 24; hours += 8, time.Now += TimeSpan.FromHours(8)) gifts.Add(backstage.DailyReward.Take());
        Assert.Equal([30, 50, 80, 100, 120, 150, 200, 30, 50], gifts.Where(gift => gift > 0));
        Assert.Equal(120 + 810, backstage.Values.TotalCoins);
    }

    [Fact]
    public void Stored_numbers_that_make_no_sense_are_read_as_the_nearest_that_do()
    {
        var backstage = new Backstage([]);
        backstage.Stored.Ints.Set("DailyRewardDay", -3);
        backstage.Stored.Ints.Set("TotalCoins", int.MinValue);
        backstage.Stored.Floats.Set("Sounds", 70);
        backstage.Stored.Floats.Set("Content_X", float.NaN);
        Assert.Equal((30, 30), (backstage.DailyReward.Take(), backstage.Values.TotalCoins));
        Assert.Equal((1, true), (backstage.Values.Sounds, float.IsFinite(backstage.Values.ContentValue.X)));
    }

    [Theory]
    [InlineData("https://example.org/a b?c=\"d\"", "https://example.org/a%20b?c=%22d%22")]
    [InlineData("http://example.org", null)]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("example.org", null)]
    [InlineData("/bin/ls", null)]
    [InlineData("", null)]
    public void Only_https_pages_open(string address, string? expected)
    {
        string? opened = null;
        var backstage = new Backstage([], browse: page => { opened = page; return true; });
        Assert.Equal(expected is not null, backstage.Links.Open(address));
        Assert.Equal(expected, opened);
    }

    [Fact]
    public void A_written_sum_is_solved_by_its_result_alone_and_hardly_by_typing_always_the_same()
    {
        const int openings = 1000;
        var solved = new int[100];
        for (var seed = 0; seed < openings; seed++)
        {
            var sum = new WrittenSum(new(seed));
            var answer = Assert.Single(Enumerable.Range(10, 90), sum.IsSolvedBy);
            Assert.Equal(Parent.Solve(sum.Words), answer);
            solved[answer]++;
        }
        Assert.InRange(solved.Max(), 1, openings / 12);
    }

    [Fact]
    public void A_no_deletes_the_diary()
    {
        var folder = Directory.CreateTempSubdirectory("pipkin").FullName;
        using (var backstage = new Backstage([], folder))
        {
            backstage.Consent.Answer = ConsentAnswer.Given;
            backstage.Analytics.LogEvent("MM_Play");
            backstage.Consent.Answer = ConsentAnswer.Refused;
            backstage.Analytics.LogEvent("MM_Play");
            Assert.Empty(backstage.Analytics.Events);
        }
        Assert.False(File.Exists(Path.Combine(folder, "events.txt")));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_diary_keeps_what_is_new_and_stays_small()
    {
        var folder = Directory.CreateTempSubdirectory("pipkin").FullName;
        var file = Path.Combine(folder, "events.txt");
        File.WriteAllLines(file, Enumerable.Range(0, 50_000).Select(i => $"event {i}"));
        using (var backstage = new Backstage([], folder))
        {
            backstage.Consent.Answer = ConsentAnswer.Given;
            backstage.Analytics.LogEvent("MM_Play");
        }
        var lines = File.ReadAllLines(file);
        Assert.InRange(lines.Length, 10_000, 40_000);
        Assert.Equal("event 49999", lines[^2]);
        Assert.EndsWith(" MM_Play", lines[^1]);
        Directory.Delete(folder, recursive: true);
    }

    sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? line) => throw new IOException("No space left on device");
    }
}
