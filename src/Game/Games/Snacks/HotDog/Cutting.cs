namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Five sausages squeak like the keys of a piano. The last one that the child has played is cut.</summary>
sealed class Cutting(HotDogGame game) : Panel<HotDogGame>(game)
{
    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, 0, -165, 800);
        var cloth = new Item(this, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Sky), 0, -365, 1250, order: 0) { HasShadow = false };
        Image[] keys = [.. Sausage.Kinds.Select((kind, i) => new Image(cloth, kind, 225 * (i - 2), 10, 240))];
        var knife = new Tool(this, Game.Blade, 390, -250);
        Game.Sausage.PutOn(board, 0, 30);
        board.Scale = new(0.65f);                    // as long as the keys need room
        ComeLater(board, cloth, knife);
        Stand(pipkin: -660);
        Alongside(Game.Guest.Enter());
        await Enter(board, cloth);
        Try(await OneOf(keys).Played().Saying(Voices.Sausage));
        using (Allow(OneOf(keys).Played().TakesBack(), Try)) await Next();
        cloth.Leave();
        await board.MoveTo(-200, -275, scale: 1);
        await knife.Enter();
        await Game.Sausage.CutWith(knife);
        await knife.GoHome();
        Cheer(Game.Sausage);
        knife.Leave();
        await Next();

        void Try(Image key)
        {
            var tone = Array.IndexOf(keys, key);
            key.Hop(60, 0.3f);
            Alongside(Game.Squeak(voice: 0.8f + 0.15f * tone));
            Alongside(Game.Sausage.Become(tone));
        }
    }
}
