/*
 * Builds the menu's widgets and switches them between the open panel and the small handle that
 * opens it. Create runs Build before it adds the menu to its node, so the widget fields are set by
 * the time the menu wakes. After that, ShowPanel and ShowPath only change these widgets. The
 * message box stands apart from the panel and is hidden by OnFrame once its time is up.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.DevTools.Menu.Widgets;

namespace Oskavel.Game.DevTools.Menu;

// A panel along the left edge, so that the board can be watched and played beside it.
public sealed partial class DevMenu
{
    private const float Width = 500;
    private const float MessageSeconds = 5;

    private UiNode _contentRoot = null!;
    private UiNode _devNodesContentRoot = null!;
    private UiNode _debugMenuShowButton = null!;
    private Button _backButton = null!;
    private Label _curNodeNameLabel = null!;
    private Label _buildInfoLabel = null!;
    private Label _messageLabel = null!;
    private UiNode _message = null!;
    /// <summary>
    /// Real time after which the message is hidden. A new message overwrites it: one shown at 10
    /// and replaced at 13 goes after 18, not 15.
    /// </summary>
    private float _messageEnd;

    /// <param name="pages">Enumerated once, when the menu starts.</param>
    public static DevMenu Create(UiNode parent, IEnumerable<DevMenuContent> pages)
    {
        UiNode root = parent.AddChild(nameof(DevMenu)).Fill();
        var menu = new DevMenu(pages);
        menu.Build(root);
        return root.Add(menu);
    }

    /// <summary>Shows a line for some seconds, also while the menu is closed: why an entry did nothing, or what it did.</summary>
    public void ShowMessage(string text)
    {
        _messageLabel.Text = text;
        _message.SetActive(true);
        _messageEnd = Runtime.Current.Clock.RealTime + MessageSeconds;
    }

    protected override void OnFrame()
    {
        if (Runtime.Current.Clock.RealTime > _messageEnd)
            _message.SetActive(false);
    }

    private void Build(UiNode root)
    {
        const float Margin = DevLooks.Margin;
        // The parent of the returned node is kept, so that ShowPanel hides it with everything in
        // it.
        _debugMenuShowButton = (UiNode)root.AddHandle("DEV", "DevMenuHandle", Align.Left, new Vector2(4, 0), ToggleContent).Node.Parent!;

        _contentRoot = root.AddPanel(DevLooks.Panel, "Developer menu").Node.Fill(new Insets(DevLooks.Gap));
        // The right edge hangs on the parent's left side, so it stays at 500 however wide the
        // parent is, while the top still follows the parent's height.
        _contentRoot.AnchorMax = Vector2.UnitY;
        _contentRoot.OffsetMax = new Vector2(Width, -DevLooks.Gap);

        UiNode head = _contentRoot.AddChild("Head").AlongTop(DevLooks.RowHeight, Margin, Margin).AsRow();
        _backButton = head.AddIconButton("arrow-left", MoveUp, DevLooks.Button);
        _curNodeNameLabel = head.AddCaption("", DevLooks.Heading);
        head.AddIconButton("close", () => SetContentIsVisible(false), DevLooks.Button);

        const float FootHeight = 44;
        // Leaves room for the foot and the head with their spacing, so a change to either height
        // must be matched here.
        _devNodesContentRoot = _contentRoot.AddChild("Nodes").Fill(new Insets(0, FootHeight + 2 * DevLooks.Gap, 0, DevLooks.RowHeight + 2 * Margin));

        UiNode foot = _contentRoot.AddChild("Foot").AlongBottom(FootHeight, DevLooks.Gap, Margin).AsColumn(spacing: 0);
        foot.AddCaption("", DevLooks.Small).Object.Add<DevMenuProgressLabel>();
        _buildInfoLabel = foot.AddCaption("", DevLooks.Small);

        // A child of the root and not of the panel, or it would vanish with the closed menu.
        _message = root.AddPanel(DevLooks.Well, "Message").Node
            .At(Align.BottomLeft, new Vector2(Width - DevLooks.Gap, 0), new Vector2(DevLooks.Gap))
            .AsColumn(new Insets(Margin, 14));
        // The width stays as set above and only the height, given as 0, grows with the text.
        _message.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        _message.Add<Group>(group => group.BlocksInput = false);
        _messageLabel = _message.AddParagraph("", DevLooks.Body with { Color = DevLooks.Warning });
        _message.SetActive(false);
        // Matches the initial false of _contentIsVisible.
        ShowPanel(false);
    }

    private void ShowPanel(bool isVisible)
    {
        _contentRoot.SetActive(isVisible);
        _debugMenuShowButton.SetActive(!isVisible);
    }

    private void ShowPath(DevMenuNode node)
    {
        _curNodeNameLabel.Text = GetFullNodesPath(node);
        // The root has no parent to go up to.
        _backButton.Node.SetActive(node != _rootNode);
    }
}
