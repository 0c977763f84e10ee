namespace Pipkin.Services;

/// <summary>What the game remembers from launch to launch.</summary>
public sealed class GlobalValues(StoredValues values)
{
    const int Rich = 1_000_000;
    const float FarAway = 100_000;
    static readonly string[] jellyFruits = ["CottonCandy", "Mango", "Orange", "Candies"], jellyMoulds = ["BearSelected", "FlowerSelected"];

    public int TotalCoins { get => values.Ints.Get("TotalCoins", 120, 0, Rich); set => values.Ints.Set("TotalCoins", value); }

    /// <summary>What a padlock costs.</summary>
    public const int Price = 100;

    /// <summary>Whether coins have opened this padlock: 1 and 2 hang before bowls, 3 and 4 before what colours the dough. Any value counts.</summary>
    public bool IsBought(int padlock) => values.Ints.Has(Padlock(padlock));

    /// <summary>Opens it for good. Coins and padlock change together or not at all, and nothing is paid for twice.</summary>
    public bool Buy(int padlock)
    {
        if (IsBought(padlock)) return true;
        if (TotalCoins < Price) return false;
        TotalCoins -= Price;
        values.Ints.Set(Padlock(padlock), (padlock - 1) % 2);
        return true;
    }

    /// <summary>Volume of the effects, from 0 to 1.</summary>
    public float Sounds { get => values.Floats.Get("Sounds", 0.81f, 0, 1); set => values.Floats.Set("Sounds", value); }
    /// <summary>Volume of the music, from 0 to 1. The key is an odd one, but it is where players' volumes lie.</summary>
    public float Music { get => values.Floats.Get("TotMusicalCoins", 0.5f, 0, 1); set => values.Floats.Set("TotMusicalCoins", value); }

    /// <summary>The mixer chosen last, in whatever game. The key is an odd one, but the pizza was first.</summary>
    public int PizzaMachine { get => values.Ints.Get("PizzaMachine", 0); set => values.Ints.Set("PizzaMachine", value); }

    /// <summary>1 once the salad has been tossed.</summary>
    public int OneTime { get => values.Ints.Get("onetime", 0); set => values.Ints.Set("onetime", value); }

    /// <summary>1 once a banana has been won for a milkshake. The key is an odd one.</summary>
    public int Banana { get => values.Ints.Get("r", 0); set => values.Ints.Set("r", value); }

    /// <summary>1 once a cheese burger has been eaten. The key is an odd one.</summary>
    public int CheeseBurger { get => values.Ints.Get("Level", 0); set => values.Ints.Set("Level", value); }

    /// <summary>Which juice was poured last, counted from the left.</summary>
    public int Juice { get => values.Ints.Get("Juice", 0); set => values.Ints.Set("Juice", value); }

    /// <summary>What the juice was made of that was chosen last.</summary>
    public int SelectedJuice { get => Choice("SelectedJuice", 6); set => values.Ints.Set("SelectedJuice", value); }
    /// <summary>How much a child knows of the juice machine: nothing, how to choose, or how to press it.</summary>
    public int JuiceHints { get => Choice("handind", 3); set => values.Ints.Set("handind", value); }

    /// <summary>The bread chosen last for a toasted sandwich, and whether cheese was ever laid on it.</summary>
    public int SelectedBread { get => Choice("Sprite", 4); set => values.Ints.Set("Sprite", value); }
    public bool HasCheese { get => Is("Cheese"); set => Set("Cheese", value); }

    /// <summary>The chocolate chosen last: white, dark or pink.</summary>
    public int SelectedBonbon { get => Choice("selectedbonbon", 3); set => values.Ints.Set("selectedbonbon", value); }

    /// <summary>The syrup that the last jelly was made with.</summary>
    public int SelectedLiquid { get => Choice("SelectedLiquid", 4); set => values.Ints.Set("SelectedLiquid", value); }

    /// <summary>The fruit that the last ice cream was made with.</summary>
    public int SelectedCream { get => Choice("SelectedCream", 4); set => values.Ints.Set("SelectedCream", value); }

    /// <summary>What the fruit jelly is made of, and the shape of its mould. The chosen one has a 1 under its own key.</summary>
    public int JellyFruit { get => Marked(jellyFruits); set => Mark(jellyFruits, value); }
    public int JellyMould { get => Marked(jellyMoulds); set => Mark(jellyMoulds, value); }

    /// <summary>Another jelly begins: nothing is chosen yet.</summary>
    public void ForgetJelly()
    {
        foreach (var key in (string[])[.. jellyFruits, .. jellyMoulds]) values.Ints.Delete(key);
    }

    /// <summary>The bowl chosen last for rice and all that lies on it.</summary>
    public int SelectedBowl { get => Choice("selectedBowl", 4); set => values.Ints.Set("selectedBowl", value); }

    /// <summary>The colour an egg was painted with last, and that of the pattern on it.</summary>
    public int SelectedColor { get => Choice("selectedColor", 16); set => values.Ints.Set("selectedColor", value); }
    public int SelectedColor2 { get => Choice("selectedColor2", 16); set => values.Ints.Set("selectedColor2", value); }

    /// <summary>The plate chosen last for sushi.</summary>
    public int PlateId { get => Choice("plateId", 6); set => values.Ints.Set("plateId", value); }

    /// <summary>The shape of pasta chosen last.</summary>
    public int Pasta { get => Choice("Pasta", 4); set => values.Ints.Set("Pasta", value); }

    /// <summary>The plate chosen last for pasta or salmon.</summary>
    public int Plate { get => Choice("Plate", 6); set => values.Ints.Set("Plate", value); }

    /// <summary>The fish chosen last, and what lay on it.</summary>
    public int Fish { get => Choice("Fish", 5); set => values.Ints.Set("Fish", value); }
    public int Decor { get => Choice("Decor", 6); set => values.Ints.Set("Decor", value); }

    /// <summary>Keeps what was chosen for one of the four pieces of sushi.</summary>
    public void KeepTopping(int piece, int topping) => values.Ints.Set(piece == 0 ? "toping" : $"toping{piece}", topping);

    /// <summary>Marks that a veggie burger has got its patty, its cheese, its bun.</summary>
    public void MarkPatty() => values.Ints.Set("Petty", 2);
    public void MarkCheese() => Set("CheeseBurger", true);
    public void MarkBun() => Set("Bun", true);

    /// <summary>Which of its two tables a merging puzzle comes to next. Donuts, fruit and bakery share one.</summary>
    public int SelectedMergingLevel { get => Choice("SelectedMergingLevel", 2); set => values.Ints.Set("SelectedMergingLevel", value); }
    public int SelectedMergingLevel2 { get => Choice("SelectedMergingLevel2", 2); set => values.Ints.Set("SelectedMergingLevel2", value); }

    public bool IsSoundOn { get => Is("Music", 1); set => Set("Music", value); }
    public bool IsMusicOn { get => Is("Volume", 1); set => Set("Volume", value); }

    /// <summary>Where the selection screen was scrolled to.</summary>
    public Vector3 ContentValue
    {
        get => new(Content("Content_X"), Content("Content_Y"), Content("Content_Z"));
        set
        {
            values.Floats.Set("Content_X", value.X);
            values.Floats.Set("Content_Y", value.Y);
            values.Floats.Set("Content_Z", value.Z);
        }
    }

    public bool AreAdsRemoved { get => Is("removeAds"); set => Set("removeAds", value); }

    /// <summary>The program's mark on its first launch.</summary>
    public void MarkFirstOpen()
    {
        if (!values.Ints.Has("firstopen")) Set("firstopen", false);
    }

    /// <summary>The main menu's mark on its first visit.</summary>
    public void MarkFirstMenu()
    {
        if (Is("IsFirst")) return;
        Set("IsFirst", true);
        Set("Level1", true);
    }

    /// <summary>The settings popup's mark on its first visit.</summary>
    public void MarkFirstSettings()
    {
        if (Is("IsFirstTime")) return;
        foreach (var key in (string[])["IsFirstTime", "Music", "Volume", "Vibration"]) Set(key, true);
    }

    static string Padlock(int number) => $"BowlSelections{number}";

    /// <summary>One of so many; what can't be one of them means the first.</summary>
    int Choice(string key, int count) => values.Ints.Get(key, 0) is >= 0 and var choice && choice < count ? choice : 0;
    float Content(string key) => values.Floats.Get(key, 0, -FarAway, FarAway);
    int Marked(string[] keys) => Math.Max(0, Array.FindIndex(keys, key => Is(key)));
    void Mark(string[] keys, int chosen)
    {
        for (var i = 0; i < keys.Length; i++) Set(keys[i], i == chosen);
    }

    bool Is(string key, int fallback = 0) => values.Ints.Get(key, fallback) == 1;
    void Set(string key, bool value) => values.Ints.Set(key, value ? 1 : 0);
}
