// A picture as it is.
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) { return picture(uv) * tint; }
