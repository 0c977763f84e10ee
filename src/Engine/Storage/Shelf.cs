using System.Globalization;
namespace Pipkin.Engine;

/// <summary>The stored values of one type.</summary>
public sealed class Shelf<T> where T : IParsable<T>
{
    readonly Dictionary<string, T> values = [];

    internal bool IsChanged { get; set; }

    public bool Has(string key) => values.ContainsKey(key);

    public T Get(string key, T fallback) => values.GetValueOrDefault(key, fallback);

    public void Set(string key, T value)
    {
        if (values.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        values[key] = value;
        IsChanged = true;
    }

    public void Delete(string key) => IsChanged |= values.Remove(key);

    internal void Clear() => values.Clear();

    // Escaped, any key and any text fits on one line.
    internal IEnumerable<string> Write(string type) => values.Select(entry =>
        $"{type} {Uri.EscapeDataString(entry.Key)} {Uri.EscapeDataString(string.Create(CultureInfo.InvariantCulture, $"{entry.Value}"))}");

    internal void Read(string key, string value) =>
        values[Uri.UnescapeDataString(key)] = T.Parse(Uri.UnescapeDataString(value), CultureInfo.InvariantCulture);
}
