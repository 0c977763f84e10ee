using System.Globalization;
namespace Pipkin.Engine;

/// <summary>The stored values of one type.</summary>
public sealed class Shelf<T> where T : IParsable<T>
{
    Dictionary<string, T> values = [];
    HashSet<string> changed = [];                    // what the disk doesn't know yet

    internal bool IsChanged => changed.Count > 0;

    public IReadOnlyCollection<string> Keys => values.Keys;
    public bool Has(string key) => values.ContainsKey(key);

    public T Get(string key, T fallback) => values.GetValueOrDefault(key, fallback);

    public void Set(string key, T value)
    {
        if (values.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        values[key] = value;
        changed.Add(key);
    }

    public void Delete(string key)
    {
        if (values.Remove(key)) changed.Add(key);
    }

    internal void Clear() => values.Clear();

    /// <summary>All of it as it is now, on its way to the disk: what changes from now on is for the next time.</summary>
    internal Shelf<T> Leave()
    {
        var leaving = new Shelf<T> { values = new(values), changed = changed };
        changed = [];
        return leaving;
    }

    /// <summary>Takes over what is stored, but for what was changed here.</summary>
    internal void Follow(Shelf<T> stored)
    {
        foreach (var key in values.Keys)
            if (!changed.Contains(key) && !stored.Has(key)) values.Remove(key);
        foreach (var (key, value) in stored.values)
            if (!changed.Contains(key)) values[key] = value;
    }

    /// <summary>It has not come to the disk: all of it is still to be written.</summary>
    internal void TakeBack(Shelf<T> leaving) => changed.UnionWith(leaving.changed);

    internal void Write(string type, List<string> lines)
    {
        foreach (var (key, value) in values) lines.Add($"{type} {Escape(key)} {Escape(Convert.ToString(value, CultureInfo.InvariantCulture)!)}");
    }

    internal void Read(string key, string value) =>
        values[Uri.UnescapeDataString(key)] = T.Parse(Uri.UnescapeDataString(value), CultureInfo.InvariantCulture);

    // A blank ends a word of the file, a line break a value. The system's own escaping would cost the first frame that saves 8 ms.
    static string Escape(string text) => text.Replace("%", "%25").Replace(" ", "%20").Replace("\n", "%0A").Replace("\r", "%0D");
}

/// <summary>Numbers that have their bounds: anybody can write into the file.</summary>
public static class StoredNumbers
{
    extension<T>(Shelf<T> shelf) where T : INumber<T>
    {
        /// <summary>The stored number, or the nearest that makes sense.</summary>
        public T Get(string key, T fallback, T least, T most) => T.MinNumber(most, T.MaxNumber(least, shelf.Get(key, fallback)));
    }

    extension(Shelf<int> shelf)
    {
        /// <summary>The number of the chosen one among so many. What can't be one of them means the first.</summary>
        public int Choice(string key, int count) => shelf.Get(key, 0) is >= 0 and var choice && choice < count ? choice : 0;

        /// <summary>The chosen one has a 1 under its own key, the others a 0.</summary>
        public void Mark(string chosen, IEnumerable<string> keys)
        {
            foreach (var key in keys) shelf.Set(key, key == chosen ? 1 : 0);
        }
    }
}
