namespace Pipkin;

/// <summary>What all screens share: the services, and the way from one screen to the next.</summary>
public sealed class App(Loop loop)
{
    public Loop Loop => loop;
    public void PlayMusic(Sound music) { }
    public void LogEvent(string name) { }
    public void ShowInterstitial() { }
    public void Load(string scene) { loop.Log("load " + scene); }
}
