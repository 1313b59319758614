/*
 * Picks what to run by the first words of the command line. A word that names a table or
 * measurement runs it and returns its exit code; whatever matches none goes on to BenchmarkDotNet
 * with its arguments untouched.
 */
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Environments;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using Oskavel.Bench;
using Oskavel.Bench.Bounds;
using Oskavel.Bench.Levels;
using Oskavel.Bench.Sounds;
using Oskavel.Game.Board.Biomes;

if (args is ["levels", .. string[] options])
    return LevelTable.Run(options);
// If the turns aren't a number, the line falls through to BenchmarkDotNet. The biome must be
// spelled as in the enum, or Parse throws; without exactly one name it's Standard.
if (args is ["lands", string turns, .. string[] country] && int.TryParse(turns, out int count))
    return new LandTable(count, country is [string name] ? Enum.Parse<BiomeTypes>(name) : BiomeTypes.Standard).Run();
if (args is ["sounds", .. string[] target])
    return SoundTable.Run(target);
if (args is ["start"])
    return StartingTime.Run();
if (args is [StartingTime.ChildCommand, string contents, string folder])
    return StartingTime.RunOnce(contents, folder);
// The list patterns match the whole line, so a second word can only be "drawn".
if (args is ["rest"] or ["rest", "drawn"])
    return RestingFrames.Run(isDrawn: args.Length > 1);
if (args is ["place"])
    return PlacingCost.Run();
if (args is ["save"])
    return SavingCost.Run();
if (args is ["view"])
    return SeenLand.Run();
if (args is ["walkers"])
    return WalkersOnLargeBoard.Run();
if (args is ["gallery"])
    return GalleryPaging.Run();
if (args is ["shop"])
    return ShopOpening.Run();

// By itself, BenchmarkDotNet builds for the runtime that it finds, and fails where it doesn't know it yet.
Job runtime = Job.Default.WithRuntime(CoreRuntime.Core10_0).AsMutator();
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, DefaultConfig.Instance.AddJob(runtime));
return 0;
