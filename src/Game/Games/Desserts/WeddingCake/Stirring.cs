namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Six things become a light batter.</summary>
sealed class Stirring(WeddingCakeGame game) : CakeBatter(game, Ware.BowlTeal);
