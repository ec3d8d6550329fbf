// What things in space are made of, from cloth to metal.
lit
float Metal = 0
float Smooth = 0.35
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) { return picture(uv) * tint; }
vec4 finish(vec2 uv) { return vec4(0.0, 0.0, Metal, Smooth); }
