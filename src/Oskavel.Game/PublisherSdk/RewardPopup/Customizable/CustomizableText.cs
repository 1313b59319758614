using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using static Oskavel.Game.PublisherSdk.RewardPopup.Customizable.RiiCustomizationUtils;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block that is a text.</summary>
public class CustomizableText : CustomizableComponent
{
    private bool _isWritten;

    public Label? TargetText { get; init; }

    public OutlineEffect? TargetOutline { get; init; }

    /// <summary>Names the text that is shown unless a layout gives another.</summary>
    public string LocalizationCode { get; init; } = "";

    public void SetText(string text)
    {
        TargetText?.Text = text;
        _isWritten = true;
    }

    public virtual RCRiiTextConfigDTO? ExportConfig() => ExportText(TargetText, TargetOutline, includeText: true, LocalizationCode);

    // A hidden view is laid out before it wakes, and must keep what the layout wrote.
    protected override void OnWake()
    {
        if (!_isWritten && TargetText != null)
            SetText(GetLocalizedStringOrDefault(LocalizationCode, TargetText.Text));
    }

    protected override void ApplyInternal(RCRiiBlockConfigDTO config)
    {
        ApplyText(TargetText, TargetOutline, config.text, LocalizationCode);
        _isWritten |= config.text != null;
    }
}
