using Pipkin.Services;
namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Coins open them for good: 1 and 2 hang before bowls, 3 and 4 before what colours the dough.</summary>
public sealed class Padlocks(Backstage backstage)
{
    public const int Price = 100;

    public int Coins { get => backstage.Values.TotalCoins; set => backstage.Values.TotalCoins = value; }

    /// <summary>Any stored value counts.</summary>
    public bool IsOpen(int number) => backstage.Stored.Ints.Has(Key(number));

    /// <summary>Coins and padlock change together or not at all, and nothing is paid for twice.</summary>
    public bool Open(int number)
    {
        if (IsOpen(number)) return true;
        if (Coins < Price) return false;
        Coins -= Price;
        backstage.Stored.Ints.Set(Key(number), (number - 1) % 2);
        return true;
    }

    static string Key(int number) => $"BowlSelections{number}";
}
