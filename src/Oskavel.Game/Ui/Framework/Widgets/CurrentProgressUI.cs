namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Hides the number whenever it is switched on, until it is shown explicitly.</summary>
public sealed class CurrentProgressUI : SimpleProgressUI
{
    protected override void OnEnable() => VisualRoot.SetActive(false);
}
