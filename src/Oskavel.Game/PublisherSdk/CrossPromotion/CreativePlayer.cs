using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>
/// Plays a creative from the player's data folder. A picture is shown as it is. The game has no video decoder, so a video shows
/// as a still with the app's title, for as long as the video would run.
/// </summary>
public sealed class CreativePlayer : Component
{
    private readonly Dictionary<string, Creative> _opened = [];
    private Image _picture = null!;
    private UiNode _still = null!;
    private Label _title = null!;
    private string _fileName = "";
    private IDisposable? _end;

    /// <summary>A video has run to its end. A picture never ends.</summary>
    public event Action? Finished;

    /// <summary>The file can't be played, for the reason given.</summary>
    public event Action<string>? Failed;

    public static CreativePlayer AddTo(UiNode parent)
    {
        UiNode node = parent.AddChild(new UiNode("Creative")).Fill(new Insets(14, 20, 14, 14));
        UiNode still = node.AddChild(new UiNode("Still")).Fill();
        still.AddIcon("play", 64, Theme.Current.Body.Color).Node.At(Align.Top, new(64), new(0, -16));
        Label title = still.AddText("", Theme.Current.Small);
        title.Node.AlongBottom(64);
        title.ReadsMarks = false;
        title.FitsRoom = true;
        title.Overflow = Overflow.Dots;
        Image picture = node.AddChild(new UiNode("Picture")).Fill().Add<Image>(static image => image.KeepsAspect = true);
        return node.Add(new CreativePlayer { _picture = picture, _still = still, _title = title });
    }

    /// <summary>Stops, and chooses what <see cref="Play"/> shows.</summary>
    public void Load(string fileName, string title)
    {
        Stop();
        _fileName = fileName;
        _title.Text = title;
    }

    /// <summary>Returns false after raising <see cref="Failed"/>.</summary>
    public bool Play()
    {
        if ((_opened.GetValueOrDefault(_fileName) ?? Open(_fileName)) is not { } creative)
        {
            Failed?.Invoke($"{_fileName} is neither a picture nor a video.");
            return false;
        }

        _opened[_fileName] = creative;
        _picture.Sprite = creative.Picture;
        _picture.Node.SetActive(creative.Picture != null);
        _still.SetActive(creative.Picture == null);
        if (creative.Picture == null)
            _end = Runtime.Current.Timers.After(creative.Seconds, () => Finished?.Invoke(), realTime: true);
        return true;
    }

    public void Stop() => _end?.Dispose();

    protected override void OnDisable() => Stop();

    private static Creative? Open(string fileName)
    {
        if (Runtime.Current.PlayerData.ReadBytes(fileName) is not { } file)
            return null;

        // At least a second, or a file that claims no length would be counted as shown in every frame.
        return VideoFile.ReadSeconds(file) is { } seconds ? new Creative(null, Math.Max(1, seconds))
            : PictureFile.Decode(file, fileName) is { } picture ? new Creative(new TextureSprite(picture), 0)
            : null;
    }

    private sealed record Creative(Sprite? Picture, float Seconds);
}
