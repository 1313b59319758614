using BenchmarkDotNet.Running;
using Oskavel.Bench.Levels;

if (args is ["levels", .. string[] options])
    return LevelTable.Run(options);

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
return 0;
