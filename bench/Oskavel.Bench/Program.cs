using BenchmarkDotNet.Running;
using Oskavel.Bench;
using Oskavel.Bench.Levels;

if (args is ["levels", .. string[] options])
    return LevelTable.Run(options);
if (args is ["walkers"])
    return WalkersOnLargeBoard.Run();
if (args is ["gallery"])
    return GalleryPaging.Run();
if (args is ["shop"])
    return ShopOpening.Run();

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
return 0;
