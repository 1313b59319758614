using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Core.Texts;

/// <summary>Puts a localised text into a label.</summary>
public sealed class Localize : Component
{
    public string LocalizationCode { get; set; } = "";
    public string Prefix { get; set; } = "";
    public string Postfix { get; set; } = "";

    /// <summary>Null for the label on the same object.</summary>
    public Label? TargetLabel { get; set; }

    public void UpdateText()
    {
        if (TargetLabel.Alive())
            TargetLabel.Text = Prefix + Localization.LocalizeCode(LocalizationCode) + Postfix;
    }

    protected override void OnWake() => TargetLabel ??= Get<Label>();

    protected override void OnEnable() => UpdateText();
}
