using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>Saves pictures of the preview as TileBuilder/biome/name.png in the player's data folder, singly or as a batch.</summary>
public sealed partial class TileBuilder
{
    private const string Folder = "TileBuilder";

    /// <summary>A batch uses the covers from None to Mountain.</summary>
    private const int BatchCovers = 6;

    private const float WaitBeforePicture = 0.3f;
    private const float WaitAfterPicture = 0.5f;

    /// <summary>The sizes of the pieces, for each kind of tile in a batch.</summary>
    private static readonly int[][] SectorsVariants = [[1, 5], [2, 4], [2, 2, 2], [3, 3], [6]];

    private readonly ReactiveValue<string> _exportStatus = new("");
    private readonly HashSet<string> _sectorsDone = [];
    private CancellationTokenSource? _cancellationTokenSource;

    /// <summary>What became of the last picture or batch.</summary>
    public ReadOnlyReactiveValue<string> ExportStatus => _exportStatus;

    /// <summary>Never overwrites a picture.</summary>
    public void SaveImage()
    {
        if (DrawList.Current.PictureReader is not { } reader)
        {
            GameDebug.LogError("A tile's picture can't be saved without a window.");
            return;
        }

        RenderCamera.RenderOnce(); // A batch goes on while the popup is closed and the camera is off.
        TaskUtils.AvoidUnobserved(WriteTextureAsync(reader.Read(RenderCamera.Target!)));
    }

    /// <summary>Starts the batch, or stops the one that is held. A finished batch is held until the next call, too.</summary>
    public void SaveAllCommonScreenshots()
    {
        if (_cancellationTokenSource != null)
        {
            StopBatch();
            _exportStatus.Value = "The batch is stopped.";
            return;
        }

        _cancellationTokenSource = new CancellationTokenSource();
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(MakeScreenshots(_cancellationTokenSource.Token)));
    }

    /// <summary>Unlock keys are authored, so they may hold anything.</summary>
    private static string ToFileName(string name) =>
        string.Concat(name.Select(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '-' ? letter : '_'));

    private async Task WriteTextureAsync(Texture texture)
    {
        PlayerData data = Runtime.Current.PlayerData;
        string name = $"{Folder}/{_biome.Value}/{ToFileName(_tileName.Value)}.png";
        byte[] png = await Task.Run(() => PngFile.Encode(texture));
        string path = data.PathOf(name);
        if (File.Exists(path))
        {
            GameDebug.LogError($"File exists. Skipping!!! {path}");
            _exportStatus.Value = $"Exists already: {path}";
        }
        else
        {
            _exportStatus.Value = await data.Write(name, png) ? $"Saved: {path}" : $"Can't be written: {path}";
        }
    }

    private void StopBatch()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
    }

    private async Task MakeScreenshots(CancellationToken token)
    {
        _sectorsDone.Clear();
        foreach (int[] sizes in SectorsVariants)
            await ProcessVariant(sizes, token);
        _exportStatus.Value = "The batch is finished.";
    }

    /// <summary>
    /// After each piece, lays a block for it and for every later piece, one behind the other, and pictures each block in every cover.
    /// A block that would reach past the last side begins at side 0.
    /// </summary>
    private async Task ProcessVariant(int[] sizes, CancellationToken token)
    {
        string variant = string.Join('-', sizes);
        GameDebug.Log($"Starting variant: {variant}");
        var sides = new CoverTypes[Sides];
        for (int piece = 0, start = 0; piece < sizes.Length; start += sizes[piece++])
        {
            Array.Clear(sides, start, Sides - start);
            int block = start + sizes[piece];
            foreach (int size in sizes[piece..])
            {
                if (block + size > Sides)
                    block = 0;
                for (int cover = 0; cover < BatchCovers; cover++)
                {
                    Array.Fill(sides, (CoverTypes)cover, block, size);
                    await MakeCurrentImageAsync(sides, token);
                }

                block += size;
            }
        }

        GameDebug.Log($"Finish variant: {variant}");
        await Wait.NextFrame(token);
    }

    private async Task MakeCurrentImageAsync(CoverTypes[] sides, CancellationToken token)
    {
        string key = string.Concat(sides.Select(static cover => (int)cover));
        if (!_sectorsDone.Add(key))
            return;

        SetSides(sides);
        GameDebug.Log($"Hash: {key}");
        Generate(_coverTypes);
        await Wait.Seconds(WaitBeforePicture, token);
        SaveImage();
        await Wait.Seconds(WaitAfterPicture, token);
    }
}
