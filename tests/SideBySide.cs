using Xunit.Sdk;
using Xunit.v3;

// Every test has a world of its own: games are played on all cores.
[assembly: Parallelization(Mode = ParallelMode.All)]
