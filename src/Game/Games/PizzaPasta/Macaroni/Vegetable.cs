namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>What is cut, its own bowl, and what each cut does to those who watch.</summary>
/// <param name="Ring">What rolls off at each cut.</param>
/// <param name="Effect">Told the number of the cut.</param>
sealed record Vegetable(Sound Name, Food Food, Vessel Bowl, Picture Ring, Func<int, Task> Effect);
