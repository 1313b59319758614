using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens;

public sealed class SettingsPopupClassic : SettingsPopupBase
{
    protected override void Build(UiNode root) => AddCard(root, Localization.LocalizeCode("settings"));
}
