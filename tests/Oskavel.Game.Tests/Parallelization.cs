using Xunit.Sdk;
using Xunit.v3;

// Each test has a game of its own, so the cases of one class run side by side as well.
[assembly: Parallelization(Mode = ParallelMode.All)]
