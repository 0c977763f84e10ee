using Pipkin;
using Pipkin.Games.Snacks.Turkey;
var loop = new Loop(new(), Console.WriteLine) { Hints = new(Interface.HintHand) };
var app = new App(loop);
loop.GoTo(() => new TurkeyGame(app));
using var shot = new Shot();
var n = 0;
var child = new MachineChild(loop) { Begins = Save, Acts = Save };
Console.WriteLine(child.PlayUntil(() => false));
void Save(Offer offer) { using var image = shot.Take(loop, 960); Shot.Save(image, $"/tmp/shots/{n++:00}.png"); }
