namespace Pipkin.Bench;

static class Times
{
    /// <summary>The one in the middle, which no hiccup of the machine moves.</summary>
    public static double Median<T>(this IReadOnlyCollection<T> measured, Func<T, double> time) => measured.Select(time).Order().ElementAt(measured.Count / 2);
}
