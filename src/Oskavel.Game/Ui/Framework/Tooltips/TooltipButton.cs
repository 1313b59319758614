using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>Opens a tooltip when its button is clicked. <see cref="TooltipLooks.AddTooltipButton"/> adds one to a node.</summary>
public sealed class TooltipButton(string textKey = "") : Component
{
    private string _cachedText = textKey;
    private bool _needLocalize = true;
    private bool _isEnabled = true;
    private TooltipSettings? _overrideSettings;
    private Tooltip? _tooltip;
    [Peer] private TooltipManager _tooltipManager = null!;
    private IDisposable? _clicks;

    public required Button Button { get; init; }

    /// <summary>What the tooltip points at.</summary>
    public required UiNode Root { get; init; }

    /// <summary>Null for the screen.</summary>
    public UiNode? BoundingRect { get; set; }

    /// <summary>A click continues a lesson's message that waits for one, in place of opening the tooltip.</summary>
    public bool ContinuesLesson { get; set; } = true;

    public void SetEnabled(bool isEnabled) => _isEnabled = isEnabled;

    public void SetTextKey(string key) => (_cachedText, _needLocalize) = (key, true);

    /// <summary>An empty text opens no tooltip.</summary>
    public void SetPlainText(string text) => (_cachedText, _needLocalize) = (text, false);

    public void UseSettings(TooltipSettings tooltipSettings) => _overrideSettings = tooltipSettings;

    public void UseDefaultSettings() => _overrideSettings = null;

    /// <summary>Calls <see cref="Tooltip.Kill"/> on the open tooltip, and forgets it.</summary>
    public void KillTooltip()
    {
        if (_tooltip.Alive())
            _tooltip.Kill();
        _tooltip = null;
    }

    protected override void OnWake() => _clicks = Button.Clicked.Subscribe(_ => OpenTooltip());

    protected override void OnDestroy() => _clicks?.Dispose();

    private void OpenTooltip()
    {
        if (ContinuesLesson && Runtime.Current.World.Find<TutorialController>()?.ContinueMessage() == true)
            return;

        if (!_isEnabled || _tooltip.Alive() || string.IsNullOrWhiteSpace(_cachedText))
            return;

        _tooltip = _tooltipManager.ShowUITooltip(Root, _needLocalize ? Localization.LocalizeCode(_cachedText) : _cachedText, BoundingRect);
        if (_overrideSettings != null)
            _tooltip?.UseSettings(_overrideSettings);
    }
}
