-- Fetterless Bull, Through the Gate
local s = GetID()

local summon = aux.MaterialSummon{kind = REASON_LINK, only = true}

function s.isFiend(m) return m:IsRace(RACE_FIEND) end
function s.isPartner(m, e, p) return m:IsFaceup() and summon.can(e, p, Group.Of(e:GetHandler(), m)) end

function s.operation(e, p)
  local partner = e:GetTargets():First()
  if partner and not partner:IsUnaffected() and e:IsRelated(e:GetHandler()) then summon.act(e, p, Group.Of(e:GetHandler(), partner)) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isFiend, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    times = TIMING_MAIN_PHASE_ENDS | TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED, condition = aux.InTheirMainPhase,
    target = aux.Target(s.isPartner, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP), operation = s.operation,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, desc = 1, count = 1, key = 2,
  }, aux.Recovers(function(m) return m ~= c and s.isFiend(m) end)))
end
