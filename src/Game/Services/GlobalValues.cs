namespace Pipkin.Services;

/// <summary>What the game remembers from launch to launch.</summary>
public sealed class GlobalValues(StoredValues values)
{
    const int Rich = 1_000_000;
    const float FarAway = 100_000;

    public int TotalCoins { get => values.Ints.Get("TotalCoins", 120, 0, Rich); set => values.Ints.Set("TotalCoins", value); }

    /// <summary>Volume of the effects, from 0 to 1.</summary>
    public float Sounds { get => values.Floats.Get("Sounds", 0.81f, 0, 1); set => values.Floats.Set("Sounds", value); }
    /// <summary>Volume of the music, from 0 to 1. The key is an odd one, but it is where players' volumes lie.</summary>
    public float Music { get => values.Floats.Get("TotMusicalCoins", 0.5f, 0, 1); set => values.Floats.Set("TotMusicalCoins", value); }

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

    public bool IsFullScreen { get => Is("FullScreen"); set => Set("FullScreen", value); }

    public bool AreAdsRemoved { get => Is("removeAds"); set => Set("removeAds", value); }

    /// <summary>Where the picture lies that was taken last, and how its name begins.</summary>
    public void KeepPhoto(string file)
    {
        if (values.Texts.Get("OldPath", "") == file) return;
        values.Texts.Set("ImageName", Photos.Prefix);
        values.Texts.Set("OldPath", file);
    }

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

    float Content(string key) => values.Floats.Get(key, 0, -FarAway, FarAway);

    bool Is(string key, int fallback = 0) => values.Ints.Get(key, fallback) == 1;
    void Set(string key, bool value) => values.Ints.Set(key, value ? 1 : 0);
}
