-- Umbravoke Lectern
local s, id = GetID()

local call = aux.Summons(aux.IsIldreth, LOCATION_HAND | LOCATION_GRAVE)

-- The activation and the later effect share their one use a turn.
local usedInTurn = {}

function s.canCall(e, p) return usedInTurn[p] ~= Duel.GetTurn() and call.possible(e, p) end

function s.use(_, p) usedInTurn[p] = Duel.GetTurn() end

function s.offer(e, p)
  local isUsed = s.canCall(e, p) and Duel.SelectYesNo(p, aux.Stringid(id, 0))
  e:SetLabel(isUsed and 1 or 0)
  if not isUsed then return end
  s.use(e, p)
  e:AddCategory(call.category)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 3, target = s.offer, operation = function(e, p) if e:GetLabel() == 1 then call.operation(e, p) end end})
  c:RegisterEffect(Effect.Quick({desc = 1, cost = {can = s.canCall, act = s.use}}, call))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_UNAFFECTED, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsIldreth, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, desc = 2, must = true, category = CATEGORY_DESTROY,
    condition = function(e) return aux.CameFromField(e) and c:IsPreviousPosition(POS_FACEUP) end,
    operation = function(_, p) Duel.Destroy(Duel.GetCards(p, LOCATION_MZONE, 0)) end,
  })
end
