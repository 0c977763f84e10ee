namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>The lid won't shut. Pipkin bounces on it: no. A melon on his head: no. And then somebody lands on top of it all.</summary>
sealed class Toasting(SandwichGame game) : Panel<SandwichGame>(game)
{
    const float Beside = -205;                       // between the sandwich and the press
    static readonly Vector2 flat = new(1.15f, 0.62f);

    protected override async Task Steps()
    {
        var press = new Press(this, 330, -185, Game.Cheese);
        var crisp = Pictures.CheeseCrisp.Recoloured(Palette.Honey, Game.Cheese);
        var butter = new Item(this, Pantry.ButterPat, -105, -345, 330);
        var melon = new Image(Game.Guest, Sweets.Watermelon, 0, 0, 210, order: 4) { IsVisible = false };
        ComeLater(press);
        Serve(-600, -340);
        Stand(pipkin: Beside, guest: 780);
        Game.Ladybird.ScaleTo(2, 0.9f);
        Alongside(Game.Ladybird.LandOn(butter, 0, 105));
        await press.Enter();
        await press.Pressed().Saying(Voices.OpenIt);
        await press.Open();
        var isIn = false;                            // it may come before the butter: then that runs round it
        await using (Allow(OneOf(new[] { Game.Sandwich }.Where(_ => !isIn)).DroppedOn(press).TakesBack(), PutIn))
            await butter.DroppedOn(press).Saying(Voices.Butter);
        await press.Grease(butter);
        Game.Ladybird.ScaleTo(1, 0.9f);
        Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 145));
        Alongside(butter.ScaleTo(0, 0.2f).AndGone());
        if (!isIn)
        {
            await Game.Sandwich.DroppedOn(press).Saying(Voices.PutItIn);
            await PutIn();
        }
        await Shut();
        await press.TurnOn();
        await press.Work();
        foreach (var slice in (Image[])[Game.Sandwich.Layers[0], Game.Sandwich.Layers[^1]]) slice.Picture = Game.Bread.Toast;
        _ = new Image(Game.Sandwich, Mains.LayerCheese.Recoloured(Palette.Butter, Game.Cheese), 0, 0.62f * Game.Sandwich.High, 1.04f * Game.Sandwich.Width, order: 20)
            { Scale = new(1, 1.6f) };
        Alongside(ClimbDown());
        Alongside(press.TurnOff());
        Alongside(press.Bubble());
        await press.Open();
        await Game.Sandwich.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Game.Sandwich.PutOn(Dish);
        Game.Sandwich.ScaleTo(flat);
        await Game.Sandwich.JumpTo(new(0, -25), 120, 0.4f);
        await press.Pressed().Saying(Voices.CloseIt);
        await press.Bake();
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
            Alongside(friend.Swallow(new Image(this, crisp, press.Place.X, press.Place.Y - 60, 190, order: 7) { LetsPressesThrough = true }, 260, 0.7f));
        press.Leave();
        Dish.SlideTo(x: 0);
        await Next(withCamera: true);

        Task PutIn()
        {
            isIn = true;
            return press.Take(Game.Sandwich);
        }

        async Task Shut()
        {
            const float more = 75;                   // hangs from his tongue each time
            var (pipkin, dog) = (Game.Pipkin, Game.Guest);
            var drool = Passing(new Drool(dog));
            await press.Pressed().Saying(Voices.CloseIt);
            drool.Grow(more);
            pipkin.PutOn(press.Lid);
            pipkin.ScaleTo(0.7f);
            await pipkin.JumpTo(new(-30, 140), 200, 0.6f);
            await press.Push(0.8f);
            await press.Push(0.8f);

            await press.Pressed().Saying(Voices.CloseIt).Quietly();
            drool.Grow(more);
            dog.Cheer();
            melon.IsVisible = true;
            melon.PutOn(pipkin);
            await melon.JumpTo(new(0, 250), 150, 0.6f);
            pipkin.Squash(0.2f);
            await press.Push(0.7f);

            await press.Pressed().Saying(Voices.CloseIt).Quietly();
            Game.Ladybird.ScaleTo(2, 0.9f);
            await Game.Ladybird.LandOn(melon, 0, 105);
            await After(0.15f);
            await press.Snap();
            drool.Slurp();
            Game.Celebration.Burst(press.Place, 40);
            dog.Cheer(3);
            pipkin.Cheer(3);
        }

        // It gets hot up there.
        async Task ClimbDown()
        {
            var pipkin = Game.Pipkin;
            Play(Effects.Whee);
            Game.Ladybird.ScaleTo(1);
            Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 145));
            Alongside(melon.FadeTo(0).AndGone());
            pipkin.PutOn(Game);
            pipkin.ScaleTo(1);
            await pipkin.JumpTo(new(Beside, 150), 200, 0.6f);
        }
    }
}
