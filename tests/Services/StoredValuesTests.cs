namespace Pipkin.Tests;

public sealed class StoredValuesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pipkin").FullName;
    readonly List<string> log = [];

    string ValuesFile => Path.Combine(folder, "values.txt");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Each_type_keeps_its_own_value_under_a_key_until_it_is_deleted()
    {
        using (var values = new StoredValues(folder, log.Add))
        {
            values.Ints.Set("Music", -3);
            values.Floats.Set("Music", 0.1f);
            values.Floats.Set("odd", float.NaN);
            values.Texts.Set("Music", "two\nlines, 50 % ü");
            values.Texts.Set("a key\twith blanks", "");
            values.Ints.Set("gone", 1);
            values.Ints.Delete("gone");
        }
        using var again = new StoredValues(folder, log.Add);
        Assert.Equal((-3, 0.1f, "two\nlines, 50 % ü"), (again.Ints.Get("Music", 7), again.Floats.Get("Music", 7), again.Texts.Get("Music", "")));
        Assert.Equal((float.NaN, true), (again.Floats.Get("odd", 0), again.Texts.Has("a key\twith blanks")));
        Assert.Equal((false, 7), (again.Ints.Has("gone"), again.Ints.Get("gone", 7)));
        Assert.Empty(log);
    }

    [Fact]
    public async Task Whenever_the_program_is_killed_the_file_holds_one_whole_moment()
    {
        using var values = new StoredValues(folder, log.Add);
        var isOver = false;
        var killed = Task.Run(() =>
        {
            var left = new List<string>();
            while (!Volatile.Read(ref isOver))
                if (File.Exists(ValuesFile)) left.Add(Read());
            return left;
        }, TestContext.Current.CancellationToken);

        for (var i = 1; i <= 300; i++)
        {
            values.Ints.Set("first", i);
            values.Ints.Set("second", i);
            values.Save();
            await Task.Delay(1, TestContext.Current.CancellationToken);
        }
        Volatile.Write(ref isOver, true);

        var moments = (await killed).Distinct().Select(Reopen).ToList();
        Assert.True(moments.Count > 10);
        Assert.All(moments, moment => Assert.Equal(moment.First, moment.Second));
        Assert.Equal(moments.Order(), moments);
        Assert.Empty(log);

        string Read()
        {
            using var stream = new FileStream(ValuesFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            return new StreamReader(stream).ReadToEnd();
        }

        (int First, int Second) Reopen(string content)
        {
            var other = Directory.CreateDirectory(Path.Combine(folder, "after")).FullName;
            File.WriteAllText(Path.Combine(other, "values.txt"), content);
            var after = new StoredValues(other, log.Add);
            return (after.Ints.Get("first", 0), after.Ints.Get("second", 0));
        }
    }

    [Fact]
    public async Task Two_windows_of_the_game_keep_what_each_of_them_stores()
    {
        using (var before = new StoredValues(folder, log.Add)) before.Ints.Set("gone", 1);
        var one = new StoredValues(folder, log.Add);
        var other = new StoredValues(folder, log.Add);
        one.Ints.Delete("gone");
        for (var i = 0; i < 200; i++)
        {
            one.Ints.Set($"one {i}", i);
            other.Ints.Set($"other {i}", i);
            one.Save();
            other.Save();
            await Task.Delay(1, TestContext.Current.CancellationToken);
        }
        one.Dispose();
        other.Dispose();
        var after = new StoredValues(folder, log.Add).Ints;
        Assert.All(Enumerable.Range(0, 200), i => Assert.True(after.Has($"one {i}") && after.Has($"other {i}")));
        Assert.False(after.Has("gone") || other.Ints.Has("gone"));
        Assert.Empty(log);
    }

    [Theory]
    [InlineData("")]
    [InlineData("int TotalCoins 170\nint Unl")]
    [InlineData("int TotalCoins 170\nint Volume loud\nend")]
    [InlineData("int TotalCoins 99999999999\nend")]
    [InlineData("\0\0\0\0\0\0")]
    public void A_damaged_file_is_set_aside_and_the_game_starts_afresh(string content)
    {
        File.WriteAllText(ValuesFile, content);
        using (var values = new StoredValues(folder, log.Add))
        {
            Assert.False(values.Ints.Has("TotalCoins"));
            values.Ints.Set("TotalCoins", 5);
        }
        var aside = ValuesFile + ".damaged";
        Assert.Equal(content, File.ReadAllText(aside));
        Assert.Contains(aside, Assert.Single(log));
        Assert.Equal(5, new StoredValues(folder, log.Add).Ints.Get("TotalCoins", 0));
    }

    [Fact]
    public void A_folder_that_cant_be_written_is_complained_about_once()
    {
        var blocked = Path.Combine(folder, "blocked");
        File.WriteAllText(blocked, "a file where the folder should be");
        using (var values = new StoredValues(blocked, log.Add))
        {
            values.Ints.Set("TotalCoins", 5);
            values.Save();
            Assert.True(SpinWait.SpinUntil(() => log.Count > 0, 5000));
        }
        Assert.Single(log);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_could_not_be_written_is_written_at_the_next_chance(bool atTheEnd)
    {
        var blocked = Path.Combine(folder, "blocked");
        File.WriteAllText(blocked, "a file where the folder should be");
        using var values = new StoredValues(blocked, log.Add);
        values.Ints.Set("TotalCoins", 5);
        values.Save();
        Assert.True(SpinWait.SpinUntil(() => log.Count > 0, 5000));
        File.Delete(blocked);
        Directory.CreateDirectory(blocked);
        File.WriteAllText(Path.Combine(blocked, "values.txt"), "int TotalCoins 3\nend");             // from another window
        if (atTheEnd) values.Dispose();
        else Assert.True(SpinWait.SpinUntil(() => { values.Save(); return Kept() == 5; }, 9000));
        Assert.Equal(5, Kept());

        int Kept() => new StoredValues(blocked, log.Add).Ints.Get("TotalCoins", 0);
    }
}
