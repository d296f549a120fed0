# Sourced by play, test and bench: what they need of the machine, and how they build.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# Here its makers' script leaves the .NET SDK, and no PATH leads there.
PATH=~/.dotnet:$PATH

# What is freed after many pictures were drawn at once goes back to the system: 40 MB.
export MALLOC_ARENA_MAX=1 MALLOC_MMAP_THRESHOLD_=131072

# Packages of Debian and Ubuntu. Debian lacks the first one.
sdk=dotnet-sdk-10.0
drawing=(libfontconfig1 fonts-dosis fonts-droid-fallback)
window=(libgl1 libegl1 libgl1-mesa-dri)
screen=(xvfb openbox)
mouse=(xdotool scrot)

# Makes sure that the .NET SDK is there, and on Debian and Ubuntu these packages.
need() {
  if ! dotnet --version >/dev/null 2>&1; then
    if ! apt-cache show "$sdk" >/dev/null 2>&1; then
      printf 'Orvane needs the .NET 10 SDK. Install it like this and try again:\n  %s\n' "$(sdk_command)" >&2
      return 1
    fi
    set -- "$sdk" "$@"
  fi
  [ "$(uname -s)" = Linux ] || return 0

  if ! command -v dpkg-query >/dev/null; then
    command -v fc-list >/dev/null || echo "Orvane needs fontconfig and OpenGL, and looks best with the fonts Dosis and Droid Sans Fallback." >&2
    return 0
  fi
  local missing=() package
  for package in "$@"; do
    dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
  done
  [ ${#missing[@]} -eq 0 ] && return 0

  local sudo=()
  if [ "$(id -u)" -ne 0 ]; then
    if ! command -v sudo >/dev/null; then
      echo "Orvane needs these packages: apt-get install ${missing[*]}" >&2
      return 1
    fi
    sudo=(sudo)
  fi
  echo "Installing ${missing[*]}" >&2
  "${sudo[@]}" apt-get update -qq >/dev/null &&
    "${sudo[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null || {
    echo "Could not install: apt-get install ${missing[*]}" >&2
    return 1
  }
}

sdk_command() {
  if [ "$OSTYPE" = msys ]; then
    echo "winget install Microsoft.DotNet.SDK.10"
  elif command -v dnf >/dev/null; then
    echo "sudo dnf install $sdk"
  else
    echo "$(command -v curl >/dev/null && echo curl -sSL || echo wget -qO-) https://dot.net/v1/dotnet-install.sh | bash /dev/stdin --channel 10.0"
  fi
}

build() { quietly dotnet build "$@"; }

# As players have it: compiled ahead, for a quick start.
publish() { quietly dotnet publish -c Release "$@"; }

# Says nothing unless something is wrong.
quietly() {
  local output
  output=$("$@" --nologo -v quiet 2>&1) || {
    echo "$output" >&2
    return 1
  }
}

# Runs a command on a virtual screen if there is no real one.
with_screen() {
  if [ "$(uname -s)" != Linux ] || [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; then
    "$@"
    return
  fi
  local number screen state
  number=$(mktemp)
  Xvfb -displayfd 3 -screen 0 1920x1080x24 -nolisten tcp 3>"$number" 2>/dev/null &
  screen=$!
  until [ -s "$number" ] || ! kill -0 "$screen"; do
    sleep 0.1
  done
  (
    export DISPLAY=":$(cat "$number")"
    # Gives windows their frame and the focus, and ends with the screen.
    openbox >/dev/null 2>&1 &
    "$@"
  )
  state=$?
  kill "$screen"
  rm -f "$number"
  return "$state"
}
