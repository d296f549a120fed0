/*
 * Moves a number step by step towards a target and shows it in a label as a value, a value with
 * its maximum, or a time. ChangeTo sets the target, Update moves _current and refreshes the label,
 * and End lands exactly on the target and calls the receiver. Min, max, target and current are
 * shared by all of these, and without a call of Update nothing moves.
 */
namespace Orvane;

/// <summary>A number on its way to another. Its owner calls <see cref="Update"/> each frame.</summary>
public sealed class NumberAnim
{
    public enum IncType
    {
        NONE = -1,
        VALUE = 0,
        VALUEwithMAX = 1,
        TIME = 2,
    }

    public enum IncMode
    {
        /// <summary>In growing steps: any distance takes a few frames.</summary>
        EXP = 0,
        /// <summary>So many units a second.</summary>
        NORMAL = 1,
    }

    private bool _inChange;
    private float _age;
    private float _step = 1;
    private double _target;
    private double _min;
    private double _max = 1;
    private double _current;
    private IncType _type = IncType.VALUEwithMAX;
    private string _format = "#,##0";
    private Action<object?>? _eventTarget;
    private object? _eventParameter;
    private Label? _text;
    private float _speed = 6;
    private IncMode _mode = IncMode.EXP;

    public NumberAnim(IncType type, string strFormat, double min, double max, double current) => Init(type, strFormat, min, max, current);

    public void Init(IncType type, string strFormat, double min, double max, double current)
    {
        _type = type;
        _format = strFormat;
        _min = min;
        _max = max;
        // Target and current start equal, so nothing moves until ChangeTo. The label is not
        // rewritten here.
        _current = _target = current;
        _inChange = false;
    }

    public void AddUIText(Label? ui)
    {
        // The label shows the present value at once; null detaches it.
        _text = ui;
        if (ui is not null)
            ui.Text = ToString();
    }

    public void TypeSet(IncType type) => _type = type;
    public IncType Type() => _type;
    public bool InChange() => _inChange;
    /// <summary>
    /// The share of the way from min to max: 25 between 0 and 100 gives 0.25. Min and max must
    /// differ.
    /// </summary>
    public float Ratio() => (float)((_current - _min) / (_max - _min));
    public float TargetRatio() => (float)((_target - _min) / (_max - _min));
    public double Current() => _current;
    public double Min() => _min;
    public double Max() => _max;
    public double Target() => _target;
    public void MaxSet(double value) => _max = value;
    public void SetSpeed(float speed) => _speed = speed;
    public void SetIncMode(IncMode mode) => _mode = mode;

    /// <summary>Called with the parameter when a change has ended.</summary>
    public void SetReceiver(Action<object?>? target, object? parameter)
    {
        _eventTarget = target;
        _eventParameter = parameter;
    }

    public void ChangeTo(double target)
    {
        // A new target during a change keeps age and step, so the movement goes on at its speed
        // and does not start slowly again.
        if (!_inChange)
        {
            _inChange = true;
            _age = 0;
            _step = 1;
        }
        _target = Math.Min(Math.Max(target, _min), _max);
    }

    /// <summary>
    /// Counts from the target, not from what is shown, so quick calls add up: at 4 on the way to
    /// 10, a delta of 5 leads to 15, if max allows it.
    /// </summary>
    public void ChangeDelta(double delta) => ChangeTo(_target + delta);

    public void Update()
    {
        if (!_inChange)
            return;
        if (_mode == IncMode.EXP)
        {
            // The step grows by e^age each frame. With speed 6 and 60 frames a second, age is 0.1
            // and then 0.2, so the steps are about 2.1 and 3.3.
            _age += Clock.Delta * _speed;
            _step += MathF.Exp(_age);
        }
        else
        {
            _step = Clock.Delta * _speed;
        }
        // An equal target takes the other branch and ends there, so a change to the same value
        // still reaches the receiver.
        if (_target > _current)
        {
            _current += _step;
            if (_current >= _target)
                End();
        }
        else
        {
            _current -= _step;
            if (_current <= _target)
                End();
        }
        // Written after End, so the last text shows the exact target and not an overshoot.
        if (_text is not null)
            _text.Text = ToString();
    }

    public void End()
    {
        // The state is settled before the receiver is called, so the receiver may start the next
        // change with ChangeTo.
        _inChange = false;
        _current = _target;
        _eventTarget?.Invoke(_eventParameter);
    }

    public override string ToString() => _type switch
    {
        IncType.VALUE => Number(_current),
        IncType.VALUEwithMAX => Number(_current) + " / " + Number(_max),
        IncType.TIME => Duration((long)_current),
        _ => "",
    };

    /// <summary>
    /// A format such as "#,###" gives empty text for zero, which is shown as "0".
    /// </summary>
    private string Number(double value) => value.ToString(_format) is { Length: > 0 } text ? text : "0";

    private static string Duration(long s)
    {
        // The two largest units are kept and the rest is cut off: 93784 seconds give "1D 2H", 7384
        // give "2H 3M" and 184 give "3M 4S".
        long days = s / 86400, hours = s % 86400 / 3600, minutes = s % 3600 / 60, seconds = s % 60;
        if (days > 0)
            return $"{days}D {hours}H";
        if (hours > 0)
            return $"{hours}H {minutes}M";
        return minutes > 0 ? $"{minutes}M {seconds}S" : $"{seconds}S";
    }
}
