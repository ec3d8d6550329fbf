-- Veilthorn Reeve of Lost Things
local s = GetID()

local THICKET = 73542331
local EVERYWHERE = LOCATION_DECK | LOCATION_HAND | LOCATION_ONFIELD | LOCATION_EXTRA | LOCATION_OVERLAY

function s.hasOpened(m) return m:IsFaceup() and m:HasFlagEffect(THICKET) end
function s.isRider(m) return aux.IsVeilthorn(m) and not m:IsType(TYPE_XYZ) end

function s.collect(e, p)
  if e:IsRelated(e:GetHandler()) then Duel.Attach(e:GetHandler(), Duel.Select(SELECT_XYZ_MATERIAL, p, nil, LOCATION_REMOVED, LOCATION_REMOVED)) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 3)
  aux.AddXyzOverlay(c, s.isRider, {count = 1, key = 1, condition = aux.Exists(s.hasOpened, LOCATION_MZONE)})
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_GOES_ELSEWHERE, targetRange = {EVERYWHERE, EVERYWHERE}, value = LOCATION_REMOVED})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, any = true, desc = 1, count = 1, possible = aux.Exists(nil, LOCATION_REMOVED, LOCATION_REMOVED), operation = s.collect,
  })
  c:RegisterEffect(Effect.Quick({count = 1, cost = aux.DetachCost(3)}, aux.BanishesFaceDown(nil, 0, LOCATION_ONFIELD)))
end
