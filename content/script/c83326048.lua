-- One of Five Doors
local s = GetID()

local KINDS = {TYPE_RITUAL, TYPE_FUSION, TYPE_SYNCHRO, TYPE_XYZ, TYPE_PENDULUM}
local SYSTEM_TEXTS = {1057, 1056, 1063, 1073, 1074}

function s.declare(e, p) e:SetLabel(Duel.SelectOption(p, table.unpack(SYSTEM_TEXTS))) end

function s.operation(e, p)
  local kind, reset = KINDS[e:GetLabel()], RESET_PHASE + PHASE_END
  local function isOfKind(m) return m:IsMonster() and m:IsType(kind) end
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 1}, filter = isOfKind, reset = reset}, p)
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = isOfKind, reset = reset}, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_NEGATE, target = s.declare, operation = s.operation})
end
