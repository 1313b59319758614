/*
 * Builds a half-transparent panel on its node and ties it to two streams: the stored switch under
 * VisibleKey shows or hides the panel, and the ChestManager's DebugInfo fills the text. The text
 * goes on being updated while the panel is hidden, so it is current when switched on. Both
 * subscriptions last until OnDestroy.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Chests;
using R3;

namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>Shows which preset the last chest drew, while its stored switch is on.</summary>
public sealed class ChestDebugInfo : Component
{
    public const string VisibleKey = "ChestDebugUI";

    private readonly CompositeDisposable _compositeDisposable = new();

    protected override void OnWake()
    {
        var node = (UiNode)Object;
        node.At(Align.TopLeft, new Vector2(480, 240), new Vector2(DevLooks.Gap, -110)).AsColumn();
        node.Add<Group>(group => (group.BlocksInput, group.Alpha) = (false, 0.85f));

        UiNode panel = node.AddPanel(DevLooks.Well, "Preset report").Node.AsColumn(new Insets(10, DevLooks.Gap), spacing: 0);
        Label report = panel.AddParagraph("", DevLooks.Small with { Color = DevLooks.Body.Color });
        GameModel.GetBoolParam(VisibleKey, false).Subscribe(panel.SetActive).AddTo(_compositeDisposable);
        // Without a ChestManager nothing is subscribed and the report stays blank; an empty text
        // from it becomes the placeholder sentence.
        Runtime.Current.World.Find<ChestManager>()?.DebugInfo
            .Subscribe(text => report.Text = text == "" ? "No chest has been opened yet." : text.TrimEnd())
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
