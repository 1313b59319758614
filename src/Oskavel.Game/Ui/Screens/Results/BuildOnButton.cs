using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>
/// Leads from the results of a won level back to its board. It opens at some progress; until then a note in its place says at which.
/// Whatever the player builds there can be opened from the map at any time.
/// </summary>
internal sealed class BuildOnButton
{
    private const string UnlockKey = "LevelEndEndless";

    private readonly Button _button;
    private readonly UiNode _lock;
    private readonly Label _opensAfter;

    public BuildOnButton(UiNode parent, Action buildOn, ButtonStyle style)
    {
        _button = parent.AddButton(Localization.LocalizeCode("build_on"), buildOn, style, "lands");
        _lock = parent.AddPanel(Theme.Current.Card, "Building on is locked").Node;
        _lock.Add(new RowLayout { Spacing = 14, Padding = new Insets(24, 10), Align = Align.Center });
        _lock.AddIcon("lock", 34, Theme.Current.Small.Color);
        UiNode lines = _lock.AddChild("Lines");
        lines.Add<ColumnLayout>(column => column.Align = Align.Left);
        lines.AddText(Localization.LocalizeCode("build_on"), Theme.Current.Small);
        _opensAfter = lines.AddText("", Theme.Current.Small with { Font = Font.Bold });
    }

    public void Show(int levelId)
    {
        QuendleGameConfig settings = QuendleExt.GetQuendleGameConfig();
        bool isOffered = settings.game_levels_continue_mode >= 1 && levelId >= settings.game_levels_continue_from_progress;
        bool isUnlocked = GameModel.IsUnlocked(UnlockKey);
        _button.Object.SetActive(isOffered && isUnlocked);
        _lock.SetActive(isOffered && !isUnlocked);
        _opensAfter.Text = Localization.Format("build_on_locked", Runtime.Current.World.Require<UnlocksManager>().GetProgressToUnlock(UnlockKey));
    }
}
