namespace Pipkin.Games.Meals.Sushi;

/// <summary>The roll is an express, and comes apart between its carriages: four pieces. One of the two rolls would rather be a panda then.</summary>
sealed class Slicing(SushiGame game) : Panel<SushiGame>(game)
{
    const float Ground = -235, Thick = 64, Tall = 1.35f;         // so thick is a piece, and so much larger in the tower

    protected override async Task Steps()
    {
        var rails = new Image(this, Pictures.Rails, 0, Ground - 150, 1920) { IsFixed = true };
        var express = new Express(this, 0, Ground);
        ComeLater(express);
        Stand(pipkin: -560);
        await express.Arrive();
        for (var cut = 0; cut < Game.Pieces.Length - 1; cut++)
        {
            var last = express.Carriages[cut];
            await last.Flung(new(-150, 0)).OrPressed(OneOf<Thing>(express.Carriages)).Saying(Voices.CutIt).ShownAtOnce(cut == 0).Quietly(cut > 0);
            express.Uncouple(cut);
            Game.PandaRoll.Flinch();
        }
        await After(0.35f);
        foreach (var (i, piece) in Game.Pieces.Index())
        {
            piece.PutOn(this);
            (piece.Position, piece.IsVisible, piece.Scale, piece.Order) = (ToLocal(express.Carriages[i].Place), true, new(1.4f), 2 + i);
            piece.JumpTo(new(385 * (i % 2) - 735, -130 - 205 * (i / 2)), 120, 0.4f);
            Play(Effects.Pop, speed: 0.9f + 0.15f * i, delay: 0.08f * i);
        }
        (express.IsVisible, rails.IsVisible) = (false, false);
        await Fetch(420, -325, scale: 1.1f);
        var tower = new List<Piece>();
        await Each(Game.Pieces, left => OneOf(left).DroppedOn(Dish).Saying(Voices.OnThePlate), Stack);
        Topple();
        Array.Sort(Game.Pieces, static (one, other) => one.Rest.X.CompareTo(other.Rest.X));    // the child laid them as it liked
        await Dish.MoveTo(0, -290, scale: 1.45f);
        await Next();

        // One on the other, and the higher it gets, the more it sways.
        async Task Stack(Piece piece)
        {
            var floor = tower.Count;
            tower.Add(piece);
            await piece.JumpOnto(Dish, 7, Piece.Places[0].Y + Thick * Tall * floor, Tall, 90);
            piece.Order = 2 + floor;
            Play(Effects.ButterPlop, speed: 0.9f + 0.15f * floor);
            foreach (var (i, other) in tower.Index()) other.Dodge((floor % 2 == 0 ? 14 : -14) * i * floor, 0.8f);
            if (floor > 1) Game.Pipkin.OpenMouth(0.6f);
        }

        // Four are too many. But see how they land!
        void Topple()
        {
            Play(Effects.Whee, speed: 1.3f);
            foreach (var (i, piece) in tower.Index())
            {
                var (x, y) = Piece.Places[i];
                piece.ScaleTo(1, 0.5f);
                piece.TurnTo(-360, 0.5f);
                piece.JumpTo(new(x, y), 60 + 40 * i, 0.5f);
                Play(Effects.DropSoft, delay: 0.45f, speed: 0.9f + 0.1f * i);
            }
        }
    }
}
