namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>The lid won't shut. Pipkin bounces on it: no. A melon on his head: no. And then somebody lands on top of it all.</summary>
sealed class Toasting : Panel<SandwichGame>
{
    const float Beside = -300;                       // between the sandwich and the press
    static readonly Vector2 flat = new(1, 0.6f);
    readonly Press Press;
    readonly Item Brush;
    readonly Image Melon;

    public Toasting(SandwichGame game) : base(game)
    {
        Press = new(this, 330, -185);
        Brush = new(this, Vessels.PastryBrush, -80, -230, 120, order: 6) { Lies = Item.Lying };
        Melon = new(game.Guest, Sweets.Watermelon, 0, 0, 210, order: 4) { IsVisible = false };
        ComeLater(Press, Brush);
    }

    protected override async Task Steps()
    {
        Serve(-600, -340);
        Stand(pipkin: Beside, guest: -30);
        Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 205));
        await Press.Enter();
        await Press.Pressed().Saying(Voices.OpenIt);
        await Press.Open();
        await Brush.Enter();
        await Brush.RubbedOn(Press, 1400, filling: part => Press.Oil = part).Saying(Voices.BrushIt);
        await Brush.Leave();
        await Game.Sandwich.DroppedOn(Press).Saying(Voices.PutItIn);
        await Press.Take(Game.Sandwich);
        await Shut();
        await Press.TurnOn();
        await Press.Work();
        foreach (var slice in (Image[])[Game.Sandwich.Layers[0], Game.Sandwich.Layers[^1]]) slice.Picture = Game.Bread.Toast;
        Alongside(ClimbDown());
        Alongside(Press.TurnOff());
        await Press.Open();
        await Game.Sandwich.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Game.Sandwich.PutOn(Dish);
        Alongside(Game.Sandwich.ScaleTo(flat));
        await Game.Sandwich.JumpTo(new(0, -25), 120, 0.4f);
        await Press.Pressed().Saying(Voices.CloseIt);
        await Press.Shut();
        await Press.Leave();
        Alongside(Dish.SlideTo(x: 0));
        await Next(withCamera: true);
    }

    async Task Shut()
    {
        var (pipkin, customer) = (Game.Pipkin, Game.Guest);
        await Press.Pressed().Saying(Voices.CloseIt);
        pipkin.PutOn(Press.Lid);
        Alongside(pipkin.ScaleTo(0.7f));
        await pipkin.JumpTo(new(-30, 140), 200, 0.6f);
        await Press.Push(0.8f);
        await Press.Push(0.8f);

        await Press.Pressed().Saying(Voices.CloseIt).Quietly();
        customer.Cheer();
        Melon.IsVisible = true;
        Melon.PutOn(pipkin);
        await Melon.JumpTo(new(0, 250), 150, 0.6f);
        Alongside(pipkin.Squash(0.2f));
        await Press.Push(0.7f);

        await Press.Pressed().Saying(Voices.CloseIt).Quietly();
        Alongside(Game.Ladybird.ScaleTo(2, 0.9f));
        await Game.Ladybird.LandOn(Melon, 0, 105);
        await After(0.15f);
        await Press.Snap();
        Game.Celebration.Burst(Press.Place, 40);
        customer.Cheer(3);
        pipkin.Cheer(3);
    }

    /// <summary>It gets hot up there.</summary>
    async Task ClimbDown()
    {
        var pipkin = Game.Pipkin;
        Game.Play(Effects.Whee);
        Alongside(Game.Ladybird.ScaleTo(1));
        Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 205));
        Alongside(Melon.FadeTo(0));
        pipkin.PutOn(Game);
        Alongside(pipkin.ScaleTo(1));
        await pipkin.JumpTo(new(Beside, 150), 200, 0.6f);
    }
}
