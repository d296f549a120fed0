# Sourced by play, test and bench: what they need of the machine, and how they build.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# Where the commands below unpack the .NET SDK, and no PATH leads there.
PATH=~/.dotnet:$PATH

# Packages of Debian and Ubuntu, but the first one, which Debian lacks. The next ones an unpacked SDK wants of a bare
# system: certificates, and ICU, whose own package has another name in each version.
sdk=dotnet-sdk-10.0
libraries=(ca-certificates icu-devtools)
drawing=(libfontconfig1 fonts-dosis fonts-droid-fallback)
window=(libgl1 libegl1 libgl1-mesa-dri)
screen=(xvfb openbox)
mouse=(xdotool scrot)

# Makes sure that the .NET SDK is there, and on Debian and Ubuntu these packages. 2 if only fonts are missing: the game
# plays without them, but tests measure its texts.
need() {
  if ! dotnet --list-sdks 2>/dev/null | grep -q '^10\.'; then
    if apt_has "$sdk"; then
      set -- "$sdk" "$@"
    elif command -v dnf >/dev/null; then
      echo "Installing $sdk" >&2
      as_root dnf install -y -q "$sdk" || return 1
    else
      printf 'Orvane needs the .NET 10 SDK. Install it like this and try again:\n%s\n' "$(sdk_commands)" >&2
      return 1
    fi
  elif ! { dotnet --version; } >/dev/null 2>&1; then
    set -- "${libraries[@]}" "$@"
  fi
  [ "$(uname -s)" = Linux ] || return 0

  if ! command -v dpkg-query >/dev/null; then
    command -v fc-list >/dev/null || echo "Orvane needs fontconfig and OpenGL, and looks best with the fonts Dosis and Droid Sans Fallback." >&2
    return 0
  fi
  local missing=() package state=2
  for package in "$@"; do
    dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' && continue
    missing+=("$package")
    [[ $package == fonts-* ]] || state=1
  done
  [ ${#missing[@]} -eq 0 ] && return 0

  if [ "$(id -u)" -ne 0 ] && ! command -v sudo >/dev/null; then
    echo "Orvane lacks these packages: $(as_typed apt-get install "${missing[@]}")" >&2
    return "$state"
  fi
  echo "Installing ${missing[*]}" >&2
  as_root apt-get update -qq >/dev/null &&
    as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null || {
    echo "Could not install: $(as_typed apt-get install "${missing[@]}")" >&2
    return "$state"
  }
}

as_root() {
  if [ "$(id -u)" -eq 0 ]; then "$@"; else sudo "$@"; fi
}

# What somebody types for it. Debian has no sudo where root got a password.
as_typed() {
  if [ "$(id -u)" -eq 0 ]; then
    echo "$*"
  elif command -v sudo >/dev/null; then
    echo "sudo $*"
  else
    echo "su - -c '$*'"
  fi
}

apt_has() {
  command -v apt-cache >/dev/null || return 1
  # A fresh system has not asked yet what there is.
  ls /var/lib/apt/lists/*Packages* >/dev/null 2>&1 || as_root apt-get update -qq >/dev/null 2>&1
  apt-cache show "$1" >/dev/null 2>&1
}

# Its makers publish the checksum of each archive in releases.json, in the line after its address.
sdk_commands() {
  if [ "$OSTYPE" = msys ]; then
    echo "  winget install Microsoft.DotNet.SDK.10"
    return
  fi
  local from=https://builds.dotnet.microsoft.com/dotnet version=10.0.401 system=linux processor=x64 check=sha512sum file
  [ "$(uname -s)" = Darwin ] && system=osx check="shasum -a 512"
  [ "$(uname -m)" = x86_64 ] || processor=arm64
  file=dotnet-sdk-$version-$system-$processor.tar.gz
  command -v curl >/dev/null || echo "  $(as_typed apt-get install -y curl ca-certificates)"
  cat <<END
  curl -fLO $from/Sdk/$version/$file
  curl -fL $from/release-metadata/10.0/releases.json | grep -A1 $file | sed -n 's/.*"hash": "\(.*\)".*/\1  $file/p' | $check -c &&
    mkdir -p ~/.dotnet && tar xzf $file -C ~/.dotnet
END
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
