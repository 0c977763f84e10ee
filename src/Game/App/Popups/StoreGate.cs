using Pipkin.Services;
namespace Pipkin;

/// <summary>The way to the page on which the game can be rated.</summary>
sealed class StoreGate(Links links, string page) : Gate("You can rate this game on its page.")
{
    protected override async Task Behind()
    {
        links.Open(page);
    }
}
